// Imported first by what must talk to the stand-in services alone: a release's settings name the real ones.
for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
