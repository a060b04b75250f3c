/*
 * Refits the settings, language, device, about and support pages under one root when the screen
 * size or safe area changes. OnSceneLoaded puts the component on that root; enabling it forces
 * three passes, and afterwards each update compares the screen with the last pass. FitPage does
 * the shared work for the SettingsV3 panels, and page fitting skips those in or around a
 * DesignFrame. Nodes are found by name, so renaming one silently drops its treatment.
 */
namespace LudoMivel.Game;

/// <summary>
/// Fits the pages of settings and support whenever the screen changes. Those in a <see cref="DesignFrame"/> fit
/// themselves.
/// </summary>
[Order(1000), Single]
public sealed class LudoMivelSettingsSupportResponsiveV2 : Component
{
    const string ChatScroll = "SupportChatMessagesScroll";

    /// <summary>
    /// Both values belong to the last pass. CurrentDensity reads the safe area from here, so it
    /// answers for that pass and not for the screen of the moment.
    /// </summary>
    Vector2 lastSize;
    Rect lastSafeArea;

    public enum Density { Compact, Standard, Tall }

    /// <summary>
    /// Height over width of the safe area: 1080 by 1800 gives 1.67, Compact; 1080 by 2160 gives
    /// 2.0, Standard; 1080 by 2340 gives 2.17, Tall. The width counts as at least 1, so before the
    /// first pass the empty area gives 0, Compact.
    /// </summary>
    public Density CurrentDensity => (lastSafeArea.Height / Math.Max(lastSafeArea.Width, 1)) switch
    {
        < 1.72f => Density.Compact,
        > 2.05f => Density.Tall,
        _ => Density.Standard,
    };

    public static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name == SceneNames.SettingsSupport)
            Find.In(scene, "SettingsSupportRoot")?.GetOrAdd<LudoMivelSettingsSupportResponsiveV2>();
    }

    public void ApplyIfNeeded(bool force)
    {
        var safe = HomePrototypeLayout.SafeArea;
        if (!force && lastSize == App.Screen.Size && Approximately(safe, lastSafeArea)) return;
        (lastSize, lastSafeArea) = (App.Screen.Size, safe);
        // The pages must come after the store above, because the spacing of the chat depends on
        // the safe area just kept.
        ApplySettings();
        ApplyLanguage();
        if (FitPage("Device") is { } device)
            foreach (var name in (string[])["SettingsV3DeviceNameText", "SettingsV3DeviceStatusText"])
                if (device.MaybeBelow(name)?.Get<Label>() is { } value) OnOneLine(value, 16, Math.Max(value.Size, 22));
        FitPage("About");
        ApplySupport();
    }

    protected override void OnEnable() => Run(DelayedApply());

    protected override void OnUpdate() => ApplyIfNeeded(force: false);

    /// <summary>
    /// Position and size must each differ by less than 0.5 on both axes: a shift of 0.4 is ignored,
    /// one of 0.5 starts a new pass.
    /// </summary>
    static bool Approximately(Rect a, Rect b) =>
        Vector2.Max(Vector2.Abs(a.Min - b.Min), Vector2.Abs(a.Size - b.Size)) is { X: < 0.5f, Y: < 0.5f };

    static bool FitsItself(Node page) => (page.GetAbove<DesignFrame>(true) ?? page.GetBelow<DesignFrame>(true)) != null;

    static void OnOneLine(Label text, float least, float most)
    {
        (text.AutoSize, text.MinSize, text.MaxSize) = (true, least, most);
        (text.Wrap, text.Overflow) = (false, TextOverflow.Ellipsis);
    }

    static void ApplySafeAreaToPage(Node page, Box? content)
    {
        ActivityPrototypeLayout.Safe(page.Box);
        // The margin is 1.8% of the canvas width, held between 12 and 28; a width of 1080, also
        // assumed without a canvas, gives 19.44. Wider insets stay as they are, so repeated passes
        // do not add up.
        var margin = Math.Clamp((page.GetAbove<Canvas>(inactive: true)?.Box.Width ?? 1080) * 0.018f, 12, 28);
        content?.OffsetMin = content.OffsetMin with { X = Math.Max(content.OffsetMin.X, margin) };
        content?.OffsetMax = content.OffsetMax with { X = Math.Min(content.OffsetMax.X, -margin) };
    }

    static void EnsurePageFitsOrScrolls(ScrollView scroll, Box content)
    {
        // The rebuild comes first so that the preferred height is current. Content that reports
        // none is measured by its actual height.
        Layout.Rebuild(content);
        var needed = Layout.PreferredHeight(content) is > 0 and var preferred ? preferred : content.Height;
        (scroll.Movement, scroll.Horizontal, scroll.Sensitivity) = (ScrollMovement.Clamped, false, 42);
        // Two units of excess are tolerated: in a viewport of 800, content of 802 stays still and
        // 803 scrolls.
        scroll.Vertical = scroll.Inertia = needed > Math.Max(1, (scroll.Viewport ?? scroll.Box).Height) + 2;
        // Content that was scrolled before it came to fit would otherwise stay displaced with no
        // way to drag it back.
        if (!scroll.Vertical) scroll.ToTop();
        if (content.Node.Get<FitContent>() is { } fit) (fit.Width, fit.Height) = (Fit.Off, Fit.Preferred);
    }

    IEnumerator DelayedApply()
    {
        // The passes run at once, on the next frame and at the end of that frame, so layout that
        // settles late is measured too. They are forced because an unchanged screen would make
        // ApplyIfNeeded skip the later two.
        ApplyIfNeeded(force: true);
        yield return null;
        ApplyIfNeeded(force: true);
        yield return Wait.EndOfFrame;
        ApplyIfNeeded(force: true);
    }

    void ApplySettings()
    {
        Node.MaybeBelow("SettingsCenterV3HelpInfoCardLabel")?.Active = false;
        Node.MaybeBelow("SettingsCenterV3SafetyNote")?.Active = false;
        if (Node.MaybeBelow("SettingsCenterV3OuterScroll") is not { } list || FitsItself(list)
            || list.Get<ScrollView>() is not { } scroll) return;
        scroll.Content?.Node.MaybeChild("SettingsPanelHeader")?.Get<RowGroup>()?.Padding = default;
        (scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (false, true, true);
        if (scroll.Movement == ScrollMovement.Free) scroll.Movement = ScrollMovement.Clamped;
        if (scroll.Sensitivity < 12) scroll.Sensitivity = 24;
    }

    void ApplyLanguage()
    {
        Node.MaybeBelow("SettingsV3LanguageCurrentText")?.Active = false;
        if (FitPage("Language") is not { } page) return;
        foreach (var name in (string[])["SettingsV3LanguageEnglishButton", "SettingsV3LanguageFrenchButton"])
        {
            if (page.MaybeBelow(name)?.MaybeBelow("Value")?.Get<Label>() is not { } value) continue;
            // A value that begins with "SELECT" in any case, such as "Selected", becomes "ACTIVE";
            // other words stay.
            if (value.Text.StartsWith("SELECT", StringComparison.OrdinalIgnoreCase)) value.Text = "ACTIVE";
            OnOneLine(value, 15, value.MaxSize);
        }
    }

    /// <summary>Answers the page when it needed fitting.</summary>
    Node? FitPage(string subject)
    {
        if (Node.MaybeBelow($"SettingsV3{subject}Panel") is not { } page || FitsItself(page)) return null;
        // The content is expected under the page's name plus "Content", as in
        // "SettingsV3AboutPanelContent". Without it only the safe area is applied, and scrolling
        // is left alone.
        var content = page.MaybeBelow(page.Name + "Content")?.Box;
        ApplySafeAreaToPage(page, content);
        if (content is not null && page.GetBelow<ScrollView>(inactive: true) is { } scroll)
            EnsurePageFitsOrScrolls(scroll, content);
        return page;
    }

    void ApplySupport()
    {
        if (Node.MaybeBelow(SupportPages.Overview) is not { } page || FitsItself(page)) return;
        var scrolls = page.AllBelow<ScrollView>(inactive: true);
        // Without the named content, the margin goes to the content of the first scroll that is
        // not the chat.
        ApplySafeAreaToPage(page,
            page.MaybeBelow("SupportCenterV3Content")?.Box ?? scrolls.Find(it => it.Node.Name != ChatScroll)?.Content);
        if (scrolls.Find(it => it.Node.Name == ChatScroll) is not { Content.Node: var messages } chat) return;
        (chat.Horizontal, chat.Vertical, chat.Inertia) = (false, true, true);
        (chat.Movement, chat.Sensitivity) = (ScrollMovement.Clamped, 32);
        RepairDynamicChatRows(messages);
    }

    void RepairDynamicChatRows(Node messages)
    {
        foreach (var row in messages.Children)
        {
            if (!row.Active || row.MaybeBelow("Body")?.Get<Label>() is not { } body) continue;
            body.Text = LudoMivelSupportTextSanitizerV2.Clean(body.Text);
            (body.Wrap, body.AutoSize, body.Size) = (true, false, Math.Max(body.Size, 18));
            body.Overflow = TextOverflow.Free;
        }
        if (messages.Get<ColumnGroup>() is { } column)
        {
            (column.ControlHeight, column.ExpandHeight) = (true, false);
            column.Spacing = CurrentDensity switch { Density.Compact => 9, Density.Tall => 18, _ => 14 };
        }
        messages.Get<FitContent>()?.Height = Fit.Preferred;
    }
}
