import type { Service } from '../answers';
import { auth } from './auth';
import { documents } from './documents';
import { information } from './information';
import { notification } from './notification';
import { organisation } from './organisation';
import { profiles } from './profile';
import { briefcaseClaims } from './requests/briefcase';
import { leaveEncashment } from './requests/encashment';
import { giftNoting } from './requests/gifts';
import { leave } from './requests/leave';
import { joiningDuty } from './requests/leave/joining';
import { leaveBalance } from './requests/leaveBalance';
import { outstation } from './requests/outstation';
import { attendanceRegularization } from './requests/regularization';
import { workflow } from './workflow';

/** Every service of the API; a new one is one more line here. */
export const services: Service[] = [
  attendanceRegularization,
  auth,
  briefcaseClaims,
  documents,
  giftNoting,
  information,
  joiningDuty,
  leave,
  leaveBalance,
  leaveEncashment,
  notification,
  organisation,
  outstation,
  profiles,
  workflow,
];
