export { Unbuilt as SetOrderDemo } from '@/containers/unbuilt/unbuilt';
