type Names = {firstname?: string | null; lastname?: string | null; username?: string | null};

/** Some people go by one name, and some were registered with their whole name in one piece. */
export function fullNameOf({firstname, lastname, username}: Names): string {
  return `${firstname ?? ''} ${lastname ?? ''}`.trim() || (username ?? '');
}
