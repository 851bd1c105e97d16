import {RecyclerViewManager as Manager} from '@shopify/flash-list/dist/recyclerview/RecyclerViewManager';

/**
 * Takes the place of the part of that name in the package of the long lists, which keeps the heights of the rows by
 * their number. When new rows come in above, it would take the height of what is being read from another row, and lose
 * the reader's place.
 */
export class RecyclerViewManager<Item> extends Manager<Item> {
  private shown: readonly Item[] = this.props.data ?? [];

  processDataUpdate(): void {
    const {data, keyExtractor} = this.props;
    const former = this.shown;
    this.shown = data ?? [];
    if (this.hasLayout() && keyExtractor && this.shouldMaintainVisibleContentPosition()) {
      const measured = new Map(
        former.flatMap((item, index) => {
          const layout = this.tryGetLayout(index);
          return layout?.isHeightMeasured ? [[keyExtractor(item, index), {...layout}]] : [];
        }),
      );
      const known = this.shown.flatMap((item, index) => {
        const dimensions = measured.get(keyExtractor(item, index));
        return dimensions ? [{index, dimensions}] : [];
      });
      this.modifyChildrenLayout(known, this.shown.length);
    }
    super.processDataUpdate();
  }
}
