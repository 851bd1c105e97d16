import {RecyclerViewManager as Manager} from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';

/**
 * Takes the place of the part of that name in the package of the long lists, which keeps the heights of the rows by
 * their number. When new rows come in above, it would take the height of what is being read from another row, and lose
 * the reader's place.
 */
export class RecyclerViewManager<Item> extends Manager<Item> {
  private measured: ReturnType<typeof this.measure> = new Map();

  /** The heights of the rows drawn so far. For the others the package looks at the row itself, which must still be there. */
  private measure() {
    const {data, keyExtractor} = this.props;
    const isNeeded = this.hasLayout() && this.shouldMaintainVisibleContentPosition();
    const rows = (isNeeded && keyExtractor && data) || [];
    return new Map(
      rows.flatMap((item, index) => {
        const layout = this.tryGetLayout(index);
        return layout?.isHeightMeasured && keyExtractor ? [[keyExtractor(item, index), {...layout}]] : [];
      }),
    );
  }

  updateProps(props: typeof this.props): void {
    if (props.data !== this.props.data) this.measured = this.measure();
    super.updateProps(props);
  }

  processDataUpdate(): void {
    const {data, keyExtractor} = this.props;
    if (this.measured.size && data && keyExtractor) {
      const known = data.flatMap((item, index) => {
        const dimensions = this.measured.get(keyExtractor(item, index));
        return dimensions ? [{index, dimensions}] : [];
      });
      this.modifyChildrenLayout(known, data.length);
    }
    super.processDataUpdate();
  }
}
