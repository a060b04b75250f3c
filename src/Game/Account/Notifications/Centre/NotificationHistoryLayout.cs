namespace LudoMivel.Game;

/// <summary>Lays the centre out: by its prototype or, without one, in fixed bands.</summary>
[Single, Order(65640)]
public sealed class NotificationHistoryLayout : Component, IActivityPage, INoticeScrolls
{
    const float Side = 32;

    [MayBeEmpty] public Box? categories, tabs, section, list, empty, stats, toolbar, pager, footer;
    [MayBeEmpty] public Label? count, sectionTitle, emptyText;
    [MayBeEmpty] public Node? emptyFace;
    [MayBeEmpty] public List<Box> buttons = [];

    [MayBeEmpty] public ActivityPrototypeLayout? Prototype { get; set; }

    public void Apply()
    {
        if (Prototype is { Enabled: true }) Prototype.Apply();
        else PlaceBands();
    }

    protected override void OnEnable() => Apply();

    protected override void OnLateUpdate() => Apply();

    static void Band(Box? box, float edge, float bottom, float height)
    {
        if (box is null) return;
        (box.AnchorMin, box.AnchorMax) = (new(0, edge), new(1, edge));
        (box.OffsetMin, box.OffsetMax) = (new(Side, bottom), new(-Side, bottom + height));
    }

    static void Top(Box? box, float down, float height) => Band(box, edge: 1, -down - height, height);

    void PlaceBands()
    {
        Top(stats, 248, 164);
        Top(toolbar, 436, 128);
        Top(categories, 588, 112);
        Top(section, 724, 88);
        tabs?.Stretch();
        PlaceButtons();
        list?.Stretch(Side, 256, Side, 824);
        Band(pager, edge: 0, 132, 88);
        Band(footer, edge: 0, 64, 40);
        sectionTitle?.Node.Spanning(0, 0, 0.65f, 1);
        sectionTitle?.Align = TextAlign.Left;
        count?.Node.Spanning(0.65f, 0, 1, 1);
        count?.Align = TextAlign.Right;
        empty?.Node.Spanning(0.04f, 0.64f, 0.96f, 0.94f);
        emptyFace?.Active = emptyText is { IsActiveAndEnabled: true };
    }

    void PlaceButtons()
    {
        var (shown, place) = (0f, 0);
        foreach (var button in buttons)
            if (button.Node.Active) shown++;
        foreach (var button in buttons)
            if (button.Node.Active) button.Node.Spanning(place / shown, 0, ++place / shown - 0.018f, 1);
    }
}
