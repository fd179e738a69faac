/** @jest-environment node */
import { attempts } from './attempts';
import { battles } from './battles';
import { testOrders } from './testOrders';
import { tips } from './tips';
import { tipUse } from './tipUse';

testOrders(attempts);
testOrders(battles);
testOrders(tipUse);
testOrders(tips);
