import { BaseStore } from '../../core/BaseStore';

export class HouseOnStore extends BaseStore {}
