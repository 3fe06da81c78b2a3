require('./scripts/ownServices');
// Each test process gets its own backend port. The URL is set before any app code reads it.
const port = 12_000 + (process.pid % 20_000);
process.env.EXPO_PUBLIC_SERVICES_URL = `http://localhost:${port}`;
