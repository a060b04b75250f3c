/*
 * Rearranges one settings page whose objects share a name prefix. Apply fits the page to the safe
 * area, sets the prefix and then runs Device or Language, unless the page's size and the root's
 * revision are the same as after the last run. Device places its parts in shares of their parents,
 * while Language pins most of its parts at measures from the top, scaled to the viewport. F
 * depends on the prefix, so both must be reached through Apply.
 */
using static LudoMivel.Game.Legacy.PlacingByHand;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lays out the device page or the language page by the names of its objects. <see cref="SettingsPrototypeLayout"/>
/// replaced it; shown in "Legacy.Settings.Device" and "Legacy.Settings.Language".
/// </summary>
sealed class SubpageByNames(Node page)
{
    static readonly Color White = Color.Hex("#F7F9FF"), Muted = Color.Hex("#B8CBE0"), Gold = Color.Hex("#FFD870");

    static readonly (string Name, string Label)[] DeviceRows =
        [("Name", "CURRENT DEVICE"), ("Status", "STATUS"), ("Email", "ACCOUNT EMAIL")];

    string prefix = "";
    (Vector2 Size, int Revision)? fitted;

    public void Apply(bool device)
    {
        // Layout parts on the page are disabled first, as they could undo the placing by hand.
        HomePrototypeLayout.PhysicalSafe(Stop(page)!.Box);
        prefix = device ? "SettingsV3Device" : "SettingsV3Language";
        if (fitted == (page.Box.Size, page.Root.Revision)) return;
        if (device) Device();
        else Language();
        // Taken anew after the work, so that the layout's own changes to the tree do not start it
        // again.
        fitted = (page.Box.Size, page.Root.Revision);
    }

    /// <summary>
    /// Gives null when the node has no Label, so callers can set the text with a null check.
    /// Without a least size the text may shrink to 0.68 of its size: 50 goes down to 34.
    /// </summary>
    static Label? T(Node? node, float size, Color color, TextAlign align = TextAlign.Left, float least = 0)
    {
        if (node?.Get<Label>() is not { } text) return null;
        (text.Color, text.Align, text.Wrap, text.Overflow) = (color, align, true, TextOverflow.Free);
        (text.AutoSize, text.MaxSize, text.MinSize) = (true, size, least > 0 ? least : 0.68f * size);
        return text;
    }

    static void Hide(Node? node, string name) => node?.MaybeBelow(name)?.Active = false;

    static SettingsPageSurface? Skin(Node? node, bool gold = false) =>
        PlacingByHand.Skin<SettingsPageSurface>(node, "SettingsPagePolishSurface", gold);

    /// <summary>
    /// Freezes a scroll view and spreads viewport and content over their parents, so shares of the
    /// content are shares of the visible area. Null means there is no scroll view.
    /// </summary>
    static ScrollView? Still(Node? node)
    {
        if (node?.Get<ScrollView>() is not { } scroll) return null;
        scroll.Horizontal = scroll.Vertical = scroll.Inertia = false;
        scroll.Stop();
        P(scroll.Viewport?.Node);
        P(scroll.Content?.Node);
        return scroll;
    }

    Node? F(string ending) => page.FindBelow(prefix + ending);

    void Device()
    {
        Skin(page);
        P(F("PanelHeader"), 0.04f, 0.865f, 0.92f, 0.105f);
        P(F("PanelHeaderTitleWrap"), 0.18f, 0.1f, 0.64f, 0.8f);
        T(P(F("PanelHeaderTitleText"), 0, 0.05f, 1, 0.65f), 52, White, TextAlign.Center);
        T(P(F("PanelHeaderKicker"), 0, 0.72f, 1, 0.24f), 23, Gold, TextAlign.Center);
        foreach (var button in (Node?[])
            [P(F("BackButton"), 0, 0.22f, 0.14f, 0.56f), P(F("LockButton"), 0.86f, 0.22f, 0.14f, 0.56f)])
        {
            Skin(button);
            // The labels keep their own alignment here; only size and colour are set.
            foreach (var text in button?.AllBelow<Label>(inactive: true) ?? []) T(text.Node, 40, Gold, text.Align, 25);
        }
        Still(P(F("PanelScroll"), 0.045f, 0.07f, 0.91f, 0.77f));

        Skin(P(F("Hero"), 0, 0.72f, 1, 0.25f));
        Hide(page, "FA7HeroIcon");
        P(F("Hero")?.Child("Inner"), 0.05f, 0.1f, 0.9f, 0.8f);
        T(P(F("HeroKicker"), 0, 0.79f, 1, 0.17f), 24, Gold)?.Text = "ONE-DEVICE PROTECTION";
        T(P(F("HeroTitle"), 0, 0.42f, 1, 0.33f), 43, White)?.Text = "One device. One account.";
        T(P(F("HeroSub"), 0, 0.01f, 1, 0.37f), 27, Muted);

        // From the inside out: the card is placed, its own face is cleared, and its inner part is
        // spread over all of it.
        P(ClearCard(P(F("DetailsCard"), 0, 0.23f, 1, 0.44f))?.Child("Inner"));
        Hide(page, prefix + "DetailsCardLabel");
        foreach (var (i, (name, label)) in DeviceRows.Index())
        {
            // Rows start at 0.7, 0.35 and 0 from the bottom, each 0.3 high, so 0.05 stays free
            // between them. A missing row is skipped, and the others keep their places.
            if (P(F(name + "Row"), 0, 0.7f - 0.35f * i, 1, 0.3f) is not { } row) continue;
            Skin(row);
            T(P(row.Child("Label"), 0.05f, 0.64f, 0.9f, 0.25f), 25, Gold)?.Text = label;
            T(P(row.MaybeChild(prefix + name + "Text"), 0.05f, 0.1f, 0.9f, 0.5f), 29, White);
            foreach (var input in row.AllBelow<InputField>(inactive: true))
                foreach (var text in ClearCard(P(input.Node, 0.04f, 0.07f, 0.92f, 0.54f))!.AllBelow<Label>(true))
                    T(text.Node, 28, Muted, text.Align, 20);
        }

        var change = P(F("ChangeButton"), 0, 0.075f, 1, 0.1f);
        Skin(change, gold: true);
        Hide(change, "FA7ActionIcon");
        T(P(change?.Child("Label"), 0.045f, 0.1f, 0.91f, 0.8f), 32, Color.Hex("#091F30"), TextAlign.Center);
    }

    void Language()
    {
        Top(F("PanelHeader"), 32, 32, 0, 224);
        P(F("PanelHeaderTitleWrap"));
        T(Top(F("PanelHeaderTitleText"), 130, 130, 76, 72), 54, White, TextAlign.Center);
        T(Top(F("PanelHeaderKicker"), 120, 120, 156, 44), 28, Muted, TextAlign.Center);
        // The right inset sets the width. On a page of 1080 it is 920, so in a header inset by 32
        // on both sides, 1016 wide, the button is 96 wide and 96 high.
        Top(F("BackButton"), 0, page.Box.Width - 160, 64, 96);
        Hide(page, prefix + "InfoButton");
        // The list starts at 248 and leaves 48 below: 984 on a page of 1280. Without a scroll view
        // the rest of the layout is left out, as it needs the viewport's height.
        if (Still(Top(F("PanelScroll"), 32, 32, 248, Math.Max(page.Box.Height - 296, 1))) is not { } scroll) return;

        // Only vertical measures are scaled, not side insets or text sizes. A viewport of 984
        // gives about 0.88; the limits are 0.78 and 1.25.
        var scale = Math.Clamp(scroll.Viewport!.Height / 1120, 0.78f, 1.25f);
        Node? Strip(string name, float sides, float y, float height) =>
            Top(F(name), sides, sides, y * scale, height * scale);
        Skin(Strip("Hero", 0, 0, 256));
        P(F("Hero")?.Child("Inner"));
        foreach (var name in (string[])["FA7HeroIcon", prefix + "HeroKicker", prefix + "ChoicesCardLabel"])
            Hide(page, name);
        T(Strip("HeroTitle", 40, 32, 64), 42, White);
        T(Strip("HeroSub", 40, 120, 96), 30, Muted);
        P(ClearCard(Strip("ChoicesCard", 0, 288, 552))?.Child("Inner"));
        // Two choices of 260 with 32 between them make up the card's 552.
        Choice(Strip("EnglishButton", 0, 0, 260));
        Choice(Strip("FrenchButton", 0, 292, 260));
        T(Strip("CurrentText", 24, 880, 96), 29, Muted, TextAlign.Center);
    }

    static void Choice(Node? button)
    {
        if (button is null) return;
        // An active Value child marks the language in use, and Selected gives that choice the gold
        // rim. Skin returns the surface here, not the node.
        Skin(button)!.Selected = button.Child("Value") is { Active: true };
        Hide(button, "FA7ActionIcon");
        Skin(P(button.Child("Icon"), 0.045f, 0.27f, 0.125f, 0.46f));
        T(button.Find("Icon/Label"), 34, Gold, TextAlign.Center);
        P(button.Child("Copy"), 0.215f, 0.13f, 0.62f, 0.74f);
        T(P(button.Find("Copy/Title"), 0, 0.58f, 1, 0.4f), 40, White);
        T(P(button.Find("Copy/Sub"), 0, 0, 1, 0.49f), 29, Muted);
        T(P(button.Child("Value"), 0.88f, 0.34f, 0.075f, 0.32f), 34, Gold, TextAlign.Center);
    }
}
