export { Unbuilt as SetAlert } from '@/containers/unbuilt/unbuilt';
