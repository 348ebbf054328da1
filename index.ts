/*
 * Hands the root component to Expo, which mounts it at start.
 */
import { registerRootComponent } from 'expo';
import { App } from './app/core/App';

registerRootComponent(App);
