import { BaseStore } from '../../core/BaseStore';

export class ProfileStore extends BaseStore {}
