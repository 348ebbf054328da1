import { BaseStore } from '../../core/BaseStore';

export class LaptopMobileHandsetBuyBack extends BaseStore {}
