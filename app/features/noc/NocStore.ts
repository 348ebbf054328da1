import { BaseStore } from '../../core/BaseStore';

export class NocStore extends BaseStore {}
