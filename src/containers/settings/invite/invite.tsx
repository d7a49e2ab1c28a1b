export { Unbuilt as Invite } from '@/containers/unbuilt/unbuilt';
