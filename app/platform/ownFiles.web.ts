/** A browser keeps picked files itself, and downloads are the user's own. */
export const takeOver = async (uri: string): Promise<string> => uri;

export function emptyOwnFiles(): void {}
