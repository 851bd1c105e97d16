import {appAddresses} from '../../server/pages/appAddresses.js';
import {localSettings, look} from './project.mjs';

/** The build keys with which an app outside the demo server's own page finds that server. */
export const demoServerKeys = port => ({...look, ...localSettings(), ...appAddresses(`http://localhost:${port}/`)});
