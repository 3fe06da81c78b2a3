import type { ComponentType } from 'react';
import type { ColourName } from '#/core/theme';

/** One state of a component, with real catalogue data. */
export type Example = {
  name: string;
  /** A component, so that an example can hold its own state. */
  Show: ComponentType;
  /** Background colour, if not the page's default. */
  ground?: ColourName;
  /** Renders the example in a screen-sized container, for sheets, toasts and other overlays. */
  screen?: boolean;
};

/** What each file in `sections` exports. */
export type Section = { title: string; examples: Example[] };

declare global {
  namespace NodeJS {
    interface Require {
      /** Metro's `require.context`: the files of a folder, each loaded on demand. */
      context(
        folder: string,
        recursive: boolean,
        pattern: RegExp,
      ): { keys(): string[]; (file: string): unknown };
    }
  }
}
