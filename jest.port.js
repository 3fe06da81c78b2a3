// Each test process has services of its own to talk to, if a test starts them: the address is fixed before any of
// the app's code reads it.
const port = 12_000 + (process.pid % 20_000);
process.env.EXPO_PUBLIC_SERVICES_URL = `http://localhost:${port}`;
