/** Replaced by the set's icons when the app is bundled: one a line, "name,other name|width|height|outline". */
declare function iconText(packageName: string): string;
