type Point = { x: number; y: number };
export type Size = { width: number; height: number };

const clamp = (value: number, length: number) => Math.min(Math.max(value, 0), length - 1);

/** Measures how much of a surface was wiped: a cell counts once a touch falls into it. */
export class ScratchGrid {
  percentCompleted = 0;
  private readonly markedCells = new Set<number>();
  private readonly columns: number;
  private readonly totalCellsCount: number;

  constructor(
    readonly size: Size,
    private readonly cellWidth: number,
  ) {
    this.columns = Math.ceil(size.width / cellWidth);
    this.totalCellsCount = this.columns * Math.ceil(size.height / cellWidth);
  }

  /** A point outside the surface counts in the nearest cell. */
  update({ x, y }: Point) {
    const row = Math.floor(clamp(y, this.size.height) / this.cellWidth);
    const column = Math.floor(clamp(x, this.size.width) / this.cellWidth);
    this.markedCells.add(row * this.columns + column);
    this.percentCompleted = (this.markedCells.size / this.totalCellsCount) * 100;
  }
}
