import { BaseStore } from '../../core/BaseStore';

export class LtcStore extends BaseStore {}
