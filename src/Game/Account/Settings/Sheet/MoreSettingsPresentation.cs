/*
 * Holds which of the two pages the sheet shows and passes each change on. Requests arrive through
 * MoreSettingsRoute, read on enabling and polled in OnUpdate, or through direct calls such as
 * OpenMoreFromSettings. They end in Apply, which switches the nodes, has the headings written and
 * gives the mode to MoreSettingsBottomSheet.
 */
namespace LudoMivel.Game;

/// <summary>Switches the settings sheet between "Settings" and "More".</summary>
[Order(100)]
public sealed class MoreSettingsPresentation : Component, ISettingsPresentation
{
    /// <summary>The rows keep the places they were given.</summary>
    public bool polishedLayout;

    public Box pinnedHeader = null!, content = null!;
    public ScrollView sheetScroll = null!;
    public Node overview = null!, morePage = null!;
    public Label title = null!, kicker = null!;
    public Button legal = null!, responsible = null!;
    /// <summary>
    /// While chrome is false, both pages and the header are hidden whatever moreMode says.
    /// nestedMore records that "More" was opened from the settings, so that going back may return
    /// there.
    /// </summary>
    public bool moreMode, chrome = true, nestedMore;

    /// <summary>Offered, as is MivelBot below.</summary>
    public bool ChromeVisible => chrome;

    public void ShowSheet()
    {
        // One inactive parent would keep the sheet hidden, so the whole chain up to the root is
        // activated before Reveal runs.
        for (var node = Node; node is not null; node = node.Parent)
        {
            node.Active = true;
            if (node.Get<FadeGroup>() is { } fade) fade.SetShown(true);
        }
        // The cache may have hidden the sheet with something still open on it.
        Get<LudoMivelLinkedBrowsersPreview>()?.Close();
        Get<LudoMivelAAASettingsPanelController>()?.TryHandleBack();
        Run(Reveal());
    }

    public void SetChrome(bool visible)
    {
        chrome = visible;
        TakeRequest();
    }

    public bool TryReturnFromMore()
    {
        // "More" reached directly by a route has nestedMore false, so this declines and the
        // sheet's Close goes on to leave.
        if (!nestedMore || !chrome || !morePage.Active) return false;
        Show(more: false);
        return true;
    }

    public void OpenMoreFromSettings() => Show(more: true);

    public void Preview(bool more)
    {
        (moreMode, chrome) = (more, true);
        Apply();
    }

    public void OpenSupportMivelBot() => LudoMivelWebSupportCenterLauncher.OpenHome();

    protected override void OnWake()
    {
        legal.Node.Wire(() => LudoMivelAAAHomeController.Instance?.OpenLegal());
        responsible.Node.Wire(() => LudoMivelAAAHomeController.Instance?.OpenResponsiblePlay());
    }

    protected override void OnEnable() => TakeRequest();

    protected override void OnUpdate()
    {
        if (MoreSettingsRoute.Pending >= 0) TakeRequest();
    }

    protected override void OnLateUpdate()
    {
        if (!polishedLayout || !chrome) return;
        content.Node.Get<LayoutGroup>()?.Enabled = false;
        content.Node.Get<FitContent>()?.Enabled = false;
    }

    void Show(bool more)
    {
        nestedMore = more;
        Preview(more);
        sheetScroll.ToTop();
    }

    void TakeRequest()
    {
        // A pending 1 chooses "More", another value from 0 up chooses the settings, and a negative
        // one keeps the current page. The reset must follow the reading, or OnUpdate would take
        // the same request again in each frame.
        if (MoreSettingsRoute.Pending >= 0) (nestedMore, moreMode) = (false, MoreSettingsRoute.Pending == 1);
        MoreSettingsRoute.Reset();
        Apply();
    }

    void Apply()
    {
        (overview.Active, morePage.Active) = (chrome && !moreMode, chrome && moreMode);
        pinnedHeader.Node.Active = sheetScroll.Node.Active = chrome;
        if (Get<SettingsFullPageView>() is { } view) view.Apply();
        else (title.Text, kicker.Text) = SettingsCopy.Heading(moreMode, french: false);
        Get<MoreSettingsBottomSheet>()?.SetMode(moreMode);
    }

    IEnumerator Reveal()
    {
        yield return null;
        // This applies any pending request first, so the sheet reopens with its page and mode
        // already chosen.
        SetChrome(true);
        Get<MoreSettingsBottomSheet>()?.Reopen();
    }
}
