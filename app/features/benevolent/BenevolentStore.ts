import { BaseStore } from '../../core/BaseStore';

export class BenevolentStore extends BaseStore {}
