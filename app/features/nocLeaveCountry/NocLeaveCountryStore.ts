import { BaseStore } from '../../core/BaseStore';

export class NocLeaveCountryStore extends BaseStore {}
