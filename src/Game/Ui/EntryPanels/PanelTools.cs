namespace LudoMivel.Game;

/// <summary>What the looks of the entry panels share. Whatever is missing is skipped.</summary>
public static class PanelTools
{
    public const float PrototypeToCanvasScale = 2.25f;

    /// <summary>A design pixel in canvas units.</summary>
    public static float P(float value) => value * PrototypeToCanvasScale;

    /// <summary>White when it cannot be read, so that a mistyped colour shows.</summary>
    public static Color Hex(string value) => Color.TryHex(value, out var color) ? color : Color.White;

    public static Color White(float alpha) => Color.White.WithAlpha(alpha);

    public static Node? FindDeep(Node? root, string? name) =>
        root == null || string.IsNullOrWhiteSpace(name) ? null : root.Name == name ? root : root.MaybeBelow(name);

    public static Node? FindSceneNamed(string name) => Find.Active(name);

    public static void CollectNamed(Node? root, string name, List<Node> results)
    {
        if (root == null) return;
        foreach (var node in root.SelfAndBelow())
            if (node.Name == name) results.Add(node);
    }

    public static void HideNamed(Node? root, string name)
    {
        if (FindDeep(root, name)?.Hidden().Get<LayoutHint>() is { } hint) hint.Ignore = true;
    }

    public static void HideMisplacedWalletChrome(Node panel)
    {
        foreach (var name in (string[])["WalletCinematicBg", "WalletTopGoldGlow", "WalletBottomGoldGlow",
            "WalletGoldGlow", "WalletGlowLeft", "WalletGlowRight"]) HideNamed(panel, name);
    }

    /// <summary>Colours the text or picture of an object.</summary>
    public static void Recolor(Node? node, Color color)
    {
        if (node?.Get<Graphic>() is { } graphic) graphic.Color = color;
    }

    /// <summary>One fill for every state of a button, and one colour for all its texts.</summary>
    public static void ApplyStaticButtonState(Button? button, Color fill, Color textColor)
    {
        if (button == null) return;
        button.Enabled = true;
        Fill(button, fill);
        foreach (var label in button.Node.EachBelow<Label>(inactive: true)) label.Color = textColor;
    }

    /// <summary>Colours a button and its main text only.</summary>
    public static void SetButtonFill(Button? button, Color fill, Color textColor, string amountName)
    {
        if (button == null) return;
        Fill(button, fill);
        var node = button.Node;
        var named = node.MaybeChild(amountName) ?? node.MaybeChild(node.Name + "Text");
        if ((named != null ? named.Get<Label>() : node.GetBelow<Label>(inactive: true)) is { } label)
            label.Color = textColor;
    }

    /// <summary>The coloured underlay of a tab, clear unless the tab is chosen.</summary>
    public static void EnsureSwitchActiveFill(Node? tab, string name, bool active, Color fill)
    {
        if (tab == null) return;
        if (!App.IsRunning) tab.EnsureFilled(name).Loose().RoundFace(fill, P(12));
        Recolor(tab.MaybeChild(name), active ? fill : fill.WithAlpha(0));
    }

    /// <summary>The tab takes taps on its own face and nowhere else.</summary>
    public static void EnsureSwitchClickable(Node? tab)
    {
        if (tab == null) return;
        if (tab.Get<Button>() is { } button) (button.Interactable, button.Enabled) = (true, true);
        foreach (var graphic in tab.EachBelow<Graphic>(inactive: true))
            graphic.TakesHits = graphic is Picture && graphic.Node == tab;
        if (tab.Get<Picture>() is { Color.A: < 0.02f } face) face.Color = face.Color.WithAlpha(0.04f);
    }

    static void Fill(Button button, Color fill)
    {
        if ((button.TargetGraphic as Picture ?? button.Get<Picture>()) is not { } face) return;
        (face.Color, face.TakesHits, button.TargetGraphic) = (fill, true, face);
    }
}
