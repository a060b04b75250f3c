/*
 * Opens, sizes and closes the settings over the lobby. OnStart opens them after two frames unless
 * Reopen came first; Slide then moves the shared value visible between 0 and 1, and Fit turns it
 * into the sheet's place in each late update. With a SettingsFullPageView on the node, both the
 * slide and the fitting are skipped. Close offers the request to open inner parts and leaves only
 * when none takes it.
 */
namespace LudoMivel.Game;

/// <summary>
/// Opens and closes the settings over the lobby: at once as a full page, or else as a sheet that slides up.
/// </summary>
[Order(110)]
public sealed class MoreSettingsBottomSheet : Component, ISettingsSheet
{
    public const float HeaderInset = 224, ContentBottomPadding = 24, SafeAreaMargin = 16;

    const float SlideSeconds = 0.16f;
    const int LeastOrder = 7100;

    [MayBeEmpty] public Box? sheet;
    [MayBeEmpty] public FadeGroup? shade;
    [MayBeEmpty] public Button? dismiss, back;

    /// <summary>
    /// The flag opened stops OpenAtFirst from repeating a Reopen made during its wait, and closing
    /// makes further calls of Close do nothing until Reopen clears it.
    /// </summary>
    bool closing, opened, moreMode;
    float visible;
    Routine? transition;

    SettingsFullPageView? FullPage => Get<SettingsFullPageView>();

    public void SetMode(bool more)
    {
        moreMode = more;
        Fit();
    }

    public void Reopen()
    {
        if (!IsActiveAndEnabled) return;
        RaiseAboveLobby();
        (closing, opened) = (false, true);
        // The click events are replaced, so reopening does not attach Close twice; handlers added
        // elsewhere are dropped with them.
        foreach (var button in (Button?[])[dismiss, back])
            if (button is not null) (button.Clicked = new()).Add(Close);
        // The running slide may be the one that leaves; if it went on, it would end in
        // ReturnToLobby.
        Stop(transition);
        if (FullPage is { } page)
        {
            visible = 1;
            shade?.Node.Active = false;
            page.Apply();
        }
        else transition = Run(Slide(1));
    }

    /// <summary>Closes the innermost thing that is open, and at last the sheet.</summary>
    public void Close()
    {
        if (closing) return;
        if (Get<LudoMivelLinkedBrowsersPreview>() is { IsOpen: true } browsers) browsers.Close();
        else if (FullPage?.TryHandleModalBack() != true
            && Get<LudoMivelAAASettingsPanelController>()?.TryHandleBack() != true
            && Get<MoreSettingsPresentation>()?.TryReturnFromMore() != true) Leave();
    }

    protected override void OnStart()
    {
        RaiseAboveLobby();
        Run(OpenAtFirst());
    }

    protected override void OnLateUpdate() => Fit();

    IEnumerator OpenAtFirst()
    {
        yield return Frames.Pass(2);
        // A full page beside a loaded home scene, with the quick cache not visible, is not opened
        // here but waits for Reopen, which MoreSettingsPresentation calls after showing the sheet.
        var isCached = FullPage is not null && App.Scenes.Find(SceneNames.Home) is not null
            && !SettingsQuickCache.IsVisible;
        if (!opened && !isCached) Reopen();
    }

    void RaiseAboveLobby()
    {
        if (Node.GetAbove<Canvas>(inactive: true) is not { } canvas) return;
        // The order starts from one of two bases, rises to 100 above the lobby's root canvas and
        // is capped last: from 7100, a lobby at 7050 gives 7150 before the cap.
        var order = LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack ? CanvasOrders.UtilityOverRoute : LeastOrder;
        foreach (var lobby in App.Scenes.Find(SceneNames.Home)?.AllIn<Canvas>() ?? [])
            if (lobby is { IsRoot: true, Node.Name: "LudoMivelCinematicUI" })
                order = Math.Max(order, lobby.Order + 100);
        (canvas.Order, canvas.HasOwnOrder) = (Math.Min(order, CanvasOrders.UtilityHighest), true);
    }

    void Leave()
    {
        closing = true;
        Stop(transition);
        if (FullPage is null) transition = Run(Slide(0, ReturnToLobby));
        else ReturnToLobby();
    }

    void ReturnToLobby()
    {
        if (LudoMivelStandaloneHomePanelSceneController.In(Node.Scene) is { } screen) screen.ReturnHome();
        else if (App.Scenes.Find(SceneNames.Home) is not null) App.Scenes.Unload(Node.Scene!);
        else App.Scenes.Load(SceneNames.Home);
    }

    IEnumerator Slide(float target, Action? then = null)
    {
        // Starting from the current value keeps a slide that is reversed midway from jumping.
        var (from, elapsed) = (visible, 0f);
        while (elapsed < SlideSeconds)
        {
            yield return null;
            elapsed += App.Clock.UnscaledStep;
            visible = float.Lerp(from, target, Ease.OutWithin(elapsed / SlideSeconds));
            shade?.Alpha = visible;
        }
        then?.Invoke();
    }

    void Fit()
    {
        if (sheet?.Parent is not { Height: > 0 } parent || FullPage is not null
            || Get<MoreSettingsPresentation>() is not { } shown) return;
        var (page, list) = (moreMode ? shown.morePage : shown.overview, shown.sheetScroll.Box);
        if (!page.Active) return;

        var depth = 0f;
        // Depth runs from the content's top to the lowest edge among the active rows, whichever
        // row that is.
        foreach (var row in page.Children)
            if (row.Active) depth = Math.Max(depth, shown.content.Rect.Max.Y - row.Box.BoundsIn(shown.content).Min.Y);
        depth += ContentBottomPadding;
        if (Math.Abs(shown.content.Height - depth) > 0.1f) shown.content.SetHeight(depth);
        list.OffsetMax = list.OffsetMax with { Y = -HeaderInset };

        var safe = HomePrototypeLayout.SafeArea;
        var bottom = Math.Max(parent.FromScreen(safe.Min).Y, parent.Rect.Min.Y);
        var top = Math.Min(parent.FromScreen(safe.Max).Y, parent.Rect.Max.Y);
        var wanted = Math.Max(0, sheet.Height - list.Parent!.Height) + depth + HeaderInset
            + Math.Max(0, list.OffsetMin.Y);
        // The safe area less 16 at each end limits the height: 1000 units leave at most 968, and
        // longer rows must scroll.
        var height = Math.Min(wanted, Math.Max(0, top - bottom - 2 * SafeAreaMargin));
        // Fully visible, the sheet stands 16 above the safe bottom. At 0 it is lowered by its
        // height plus 40: with height 600 and no unsafe strip, its foot is at -624 and its top at
        // -24, out of sight.
        var inset = bottom - parent.Rect.Min.Y + SafeAreaMargin - (height + 40) * (1 - visible);
        (sheet.AnchorMin, sheet.AnchorMax, sheet.Pivot) = (new(0.025f, 0), new(0.975f, 0), new(0.5f, 0));
        (sheet.Position, sheet.SizeDelta, sheet.Scale) = (new(0, inset), new(0, height), Vector2.One);
    }
}
