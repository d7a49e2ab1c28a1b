export { BaseWrapper } from './base_wrapper';
export { ErrorBoundary } from './error_boundary';
export { KeyboardWrapper } from './keyboard_wrapper';
