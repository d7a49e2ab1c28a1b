export { Unbuilt as SecurityAlerts } from '@/containers/unbuilt/unbuilt';
