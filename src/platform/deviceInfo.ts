/** The installed app's version, in three parts. */
export const appVersion = '3.49.85';
