export { BackButton } from './back_button';
export { BaseButton } from './base_button';
export { Switch } from './switch/switch';
export { TabSwitch } from './tab_switch';
export { UploadReceiptButton } from './upload_receipt_button/upload_receipt_button';
