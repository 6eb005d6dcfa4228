/** Where the local service answers when the build names no hosts. */
export const LOCAL_SERVICE_URL = 'http://localhost:8080';
