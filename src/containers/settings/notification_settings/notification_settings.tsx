export { Unbuilt as NotificationSettings } from '@/containers/unbuilt/unbuilt';
