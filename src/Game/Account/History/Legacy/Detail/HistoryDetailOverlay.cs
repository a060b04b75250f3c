/*
 * Shows one history record in a sheet that slides up over the home screen. ShowDetail fetches the
 * record from the binder, has EnsureDetailDrawer find the overlay, fills it, moves it out of the
 * panel and starts SlideIn. CloseDetailOverlay runs SlideOut, which ends in PutBack, while
 * ForceDismissDetailOverlayImmediate goes to PutBack directly. Start stops the running slide
 * before it begins another, so only one of them moves the sheet at a time.
 */
using static LudoMivel.Game.Legacy.LudoMivelHistoryDetailDrawerController;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lifts the drawer of one record out of its panel and slides it up. <see cref="HistoryReceiptDropUp"/> replaced it;
/// shown in "Legacy.History.Tabs".
/// </summary>
sealed class HistoryDetailOverlay(Component owner, LudoMivelAAAHistoryCenterPanelBackendBinder binder)
{
    const string Name = Stem + "Overlay", Backdrop = "HistoryDetailBackdrop";
    const float BottomInset = 54, Height = 640, SidePad = 70, OpenSeconds = 0.3f, OpenDim = 0.62f;
    const int LeastOrder = 120;

    /// <summary>
    /// ownParent is where the overlay stood before its first lift, and PutBack returns it there.
    /// </summary>
    Node? overlay, ownParent;
    Routine? slide;
    /// <summary>
    /// isClosing is true while the sheet slides out, and a second close in that time dismisses it
    /// at once.
    /// </summary>
    bool isClosing, hasWarned;

    public bool IsOpen => overlay.OrNull() is { Active: true };

    static Node? Home => Find.First<LudoMivelAAAHomeController>(inactive: true)?.Node;

    Box? Sheet => overlay?.FirstBelow(Stem + "Card", Stem + "Sheet", "HistoryDetailSheet", "SheetCard")?.Box;

    /// <summary>None without an overlay, and on one that is a timeline's.</summary>
    public LudoMivelHistoryDetailDrawerController? EnsureDetailDrawer()
    {
        Resolve();
        if (overlay is null && !hasWarned)
            Log.Warning("[HistoryCenterPanel] No authored history detail overlay was found. Detail view is disabled.");
        // Falls back to false once an overlay is found, so each disappearance is logged once and
        // not on every call.
        hasWarned = overlay is null;
        if (overlay is null
            || (overlay.Name == Backdrop && owner.Get<LudoMivelAAAHistoryCenterV3Controller>() is not null))
            return null;
        var drawer = overlay.GetOrAdd<LudoMivelHistoryDetailDrawerController>();
        drawer.RequestClose = CloseDetailOverlay;
        drawer.BindUiIfNeeded();
        foreach (var node in overlay.EachNamed(
            Name + "CloseButton", Name + "DimButton", "HistoryDetailCloseButton", "HistoryDetailDimButton"))
            node.Get<Button>().Wire(CloseDetailOverlay);
        return drawer;
    }

    public void ShowDetail(string key)
    {
        if (!binder.TryGetDetail(key, out var record))
        {
            Log.Warning("[HistoryCenterPanel] Detail not found for row key=" + key);
            return;
        }
        var drawer = EnsureDetailDrawer();
        if (overlay is null) return;
        // A null drawer with an overlay present is the timeline's case, whose texts are found by
        // name below the panel. Filling therefore comes before Lift takes the overlay out of that
        // panel.
        if (drawer is null) PopulateDetailFallback(owner.Node, record);
        else drawer.Show(record, record.IsTransaction || binder.IsTransactionRowKey(key));
        Lift(overlay);
        SetShown(true);
        Start(SlideIn(), closing: false);
    }

    public void CloseDetailOverlay()
    {
        if (!IsOpen) return;
        if (isClosing || Sheet is not { } sheet) ForceDismissDetailOverlayImmediate();
        else Start(SlideOut(sheet), closing: true);
    }

    public void ForceDismissDetailOverlayImmediate()
    {
        owner.Stop(slide);
        PutBack();
    }

    static void PopulateDetailFallback(Node panel, LudoMivelAAAHistoryDetailRecord record)
    {
        Write(panel.FirstBelow(Stem + "Icon/Icon", Stem + "Icon"), record.Icon);
        Write(panel.FirstBelow(Stem + "Title", "HistoryDetailTitle"), record.Title);
        Write(panel.FirstBelow(Stem + "Sub", "HistoryDetailSubtitle"), record.Subtitle);
        Write(panel.FirstBelow(Stem + "Note/Text", Stem + "Note"), record.Note);
        SetBox("AmountBox", ("Amount", record.Amount));
        SetBox("StatusBox", ("Status", record.Status));
        // Boxes are numbered from 1, entries from 0. With two entries, "Box3" and "Box4" are given
        // null for both texts.
        for (var i = 0; i < Boxes; i++) SetBox($"Box{i + 1}", record.Meta.ElementAtOrDefault(i));

        void SetBox(string name, (string? Label, string? Value) row)
        {
            panel.MaybeBelow(Stem + name)?.Inscribe("Label", row.Label);
            panel.MaybeBelow(Stem + name)?.Inscribe("Value", row.Value);
        }

        void Write(Node? holder, string words)
        {
            if (holder?.FirstText is { } text) (text.Markup, text.Sense, text.Text) = (false, record.Opponents, words);
        }
    }

    /// <summary>
    /// Far enough to leave the screen: at least 640 + 32 = 672, even if the sheet's height is still
    /// unset.
    /// </summary>
    static float Travel(Box sheet) => Math.Max(sheet.Height, Height) + 32;

    /// <summary>
    /// A lifted overlay is no longer below the panel, so home is searched next. The last known one
    /// serves when it was lifted to the root for want of a home.
    /// </summary>
    void Resolve() =>
        overlay = owner.Node.FirstBelow(Name, Backdrop) ?? Home?.FirstBelow(Name, Backdrop) ?? overlay.OrNull();

    void Lift(Node lifted)
    {
        // Set once only: on a second lift without a return, the parent would already be the home
        // node.
        ownParent ??= lifted.Parent;
        lifted.EndIn(Home ?? owner.Node.Root);
        lifted.Box.FillParent();
        // A panel that is raised over another scene draws at a far higher order.
        var canvas = lifted.GetOrAdd<Canvas>();
        canvas.HasOwnOrder = true;
        // An owner's canvas at 200 gives 201, while one at 5, or none at all, gives 120.
        canvas.Order = Math.Max(LeastOrder, (owner.Node.GetAbove<Canvas>(inactive: true)?.Order ?? 0) + 1);
        lifted.GetOrAdd<HitTester>();
    }

    void PutBack()
    {
        isClosing = false;
        Resolve();
        if (overlay is null) return;
        SetShown(false);
        // An overlay that was never lifted, or whose old parent is gone, stays where it is, only
        // hidden.
        if (ownParent == null || overlay.Parent == ownParent) return;
        overlay.EndIn(ownParent);
        overlay.Box.FillParent();
    }

    void SetShown(bool isShown)
    {
        overlay!.Active = isShown;
        if (overlay.Get<FadeGroup>() is { } group)
            (group.Alpha, group.Interactable, group.TakesHits) = (1, isShown, isShown);
        if (!isShown) Dim(0);
    }

    void Start(IEnumerator steps, bool closing)
    {
        owner.Stop(slide);
        isClosing = closing;
        // Blocks the overlay's controls during the slide. SetShown at the end of SlideIn gives
        // them back.
        overlay!.Get<FadeGroup>()?.Interactable = false;
        slide = owner.Run(steps);
    }

    IEnumerator SlideIn()
    {
        if (Sheet is { } sheet)
        {
            sheet.StandOnBottom().Put(new(0, BottomInset), new(-2 * SidePad, Height));
            // Travel reads the sheet's height, so the layout has to be settled before the first
            // step.
            Layout.Settle();
            Layout.Rebuild(sheet);
            foreach (var done in Steps(OpenSeconds))
            {
                // Rises from 54 - 672 = -618 to 54 for a sheet of 640. Without a sheet the overlay
                // just appears, fully dimmed.
                sheet.Position = new(0, BottomInset - (1 - done) * Travel(sheet));
                Dim(done);
                yield return null;
            }
        }
        Dim(1);
        SetShown(true);
    }

    IEnumerator SlideOut(Box sheet)
    {
        // A close during the opening starts from where the sheet is, if that is above 1, and
        // otherwise from the usual inset.
        var start = sheet.Position.Y > 1 ? sheet.Position.Y : BottomInset;
        foreach (var done in Steps(0.85f * OpenSeconds))
        {
            sheet.Position = new(0, start - done * Travel(sheet));
            Dim(1 - done);
            yield return null;
        }
        PutBack();
    }

    static IEnumerable<float> Steps(float seconds)
    {
        // Time is added before the first yield, so the first share is already above 0. The step is
        // unscaled, so slides also run while game time stands still.
        for (var elapsed = 0f; elapsed < seconds;)
            yield return Ease.OutWithin((elapsed += App.Clock.UnscaledStep) / seconds);
    }

    void Dim(float share)
    {
        if (overlay!.Get<Picture>() is { } dim) dim.Color = dim.Color.WithAlpha(share * OpenDim);
    }
}
