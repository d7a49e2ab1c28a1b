export { Unbuilt as ChangePassword } from '@/containers/unbuilt/unbuilt';
