import { expo } from '../../app.json';

/** The installed app's version, in three parts. */
export const appVersion = expo.version;
