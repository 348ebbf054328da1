import { BaseStore } from '../../core/BaseStore';

export class PropertyStore extends BaseStore {}
