import { deposit } from './deposit';
import { order } from './order';
import { review } from './review';
import type { Road } from './road';
import { signInByFace } from './sign_in_by_face';
import { stake } from './stake';
import { verify } from './verify';
import { withdraw } from './withdraw';

export const ROADS: Record<string, Road> = { signInByFace, order, withdraw, deposit, stake, verify, review };
