import { BaseStore } from '../../core/BaseStore';

export class LocalTravelStore extends BaseStore {}
