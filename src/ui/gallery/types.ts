import type { ComponentType } from 'react';
import type { ColourName } from '#/core/theme';

/** One state of a component, with real goods in it. */
export type Example = {
  name: string;
  /** A component, so that it may hold the state that its owner would hold. */
  Show: ComponentType;
  /** What it stands on in the app, when that is not the page's own ground. */
  ground?: ColourName;
  /** For sheets, toasts and whatever else lies over a screen: gives it a screen of its own. */
  screen?: boolean;
};

/** What each file in `sections` exports. */
export type Section = { title: string; examples: Example[] };

declare global {
  namespace NodeJS {
    interface Require {
      /** The bundler's own: all files of a folder, each loaded when it is asked for. */
      context(
        folder: string,
        recursive: boolean,
        pattern: RegExp,
      ): { keys(): string[]; (file: string): unknown };
    }
  }
}
