import { BaseStore } from '../../core/BaseStore';

export class SportsAndCultureActivityStore extends BaseStore {}
