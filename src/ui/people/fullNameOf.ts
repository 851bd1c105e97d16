type Names = {firstname?: string | null; lastname?: string | null};

/** Some people go by one name. */
export function fullNameOf({firstname, lastname}: Names): string {
  return `${firstname ?? ''} ${lastname ?? ''}`.trim();
}
