export const playSound = (uri: string) => new Audio(uri).play();
