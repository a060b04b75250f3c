/*
 * Fills a list by cloning a hidden template once per view, for the layout without authored slots.
 * CopyRows replaces the former rows, registers each new one in cards and Views, and repairs the
 * list once at the end. Subclasses supply the template, the row height and the filling.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// In the panels of home: rows that are copied from a template, and slots that have to be laid out.
abstract partial class ShopRows<TView>
{
    protected abstract float RowHeight { get; }

    public void ClearDemoContent()
    {
        Views.Clear();
        if (Chrome.Named(section.Grid) is { } grid)
        {
            section.DestroyRowsIn(grid);
            EnsureTemplate(grid);
        }
        Chrome.Named(section.EmptyState)?.Active = true;
    }

    protected abstract Node EnsureTemplate(Node grid);

    protected abstract void FillRow(Node row, TView view, int index);

    protected abstract void RepairList(Node panel);

    void LayOutOlderSlots()
    {
        LudoMivelAAAMivelShopPanelLayoutUtility.EnsureUnifiedFunctionalScroll(binder.Node);
        LudoMivelAAAMivelShopPanelLayoutUtility.RebuildAfterContentBind(binder.Node);
    }

    void CopyRows(Node grid, TView[] views, Func<TView, string> idOf)
    {
        section.DestroyRowsIn(grid);
        // The template is hidden before cloning, so each copy has to be activated itself.
        var template = EnsureTemplate(grid).Hidden();
        if (views is []) return;
        foreach (var (index, view) in views.Index())
        {
            var (row, id) = (template.Clone(grid), idOf(view));
            (row.Name, row.Active) = (section.Prefix + id, true);
            // The arguments are evaluated first, so the row and view are already registered under
            // their id when FillRow runs.
            FillRow(cards[id] = row, Views[id] = view, index);
            LudoMivelAAAMivelShopListLayout.NormalizeRow(row, RowHeight);
        }
        RepairList(binder.Node);
        LudoMivelAAAMivelShopPanelLayout.Apply(binder.Node);
    }
}
