export { Unbuilt as SendGift } from '@/containers/unbuilt/unbuilt';
