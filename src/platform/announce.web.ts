/** Does nothing, because screen readers in browsers announce elements with the role "alert" automatically. */
export const announce = (_text: string) => undefined;
