export { Unbuilt as Contacts } from '@/containers/unbuilt/unbuilt';
