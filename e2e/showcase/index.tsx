/*
 * Starts the showcase as the root component of an Expo app.
 */
import {registerRootComponent} from 'expo';

import {Showcase} from '@/showcase/Showcase';

registerRootComponent(Showcase);
