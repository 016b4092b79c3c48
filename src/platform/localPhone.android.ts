/** A phone has its own SMS, push messages and links. */
export const localPhone = {
  on: () => () => {},
  connect: () => {},
};
