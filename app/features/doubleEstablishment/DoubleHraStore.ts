import { BaseStore } from '../../core/BaseStore';

export class DoubleHraStore extends BaseStore {}
