using static LudoMivel.Game.Legacy.NotificationReferenceTheme;
using Kind = LudoMivel.Game.HistoryLineIcon.Kind;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Places and styles the parts of one notice. The prototype's cards replaced it; shown in
/// "Legacy.Notifications.Reference".
/// </summary>
public sealed class NotificationReferenceCard : Component
{
    const float Pause = 0.3f;

    static readonly WordRules<Kind> Icons =
        new(("reward", Kind.Trophy), ("match", Kind.Dice), ("wallet", Kind.Deposit));

    static readonly (string Path, float X, float Y, float Width, float Height)[] Places =
    [
        ("NoticeIcon", 0.035f, 0.35f, 0.115f, 0.4f),
        ("Copy", 0.18f, 0.065f, 0.78f, 0.87f),
        ("Copy/Title", 0, 0.73f, 0.79f, 0.25f),
        ("Copy/Sub", 0, 0.28f, 1, 0.4f),
        ("Copy/TypePill", 0, 0.01f, 0.24f, 0.22f),
        ("Copy/ReadStatus", 0.27f, 0.01f, 0.24f, 0.22f),
        ("Side", 0.66f, 0.065f, 0.3f, 0.87f),
        ("Side/Time", 0.5f, 0.76f, 0.5f, 0.2f),
        ("Side/UnreadDot", 0.9f, 1, 0.035f, 0.055f),
        ("Side/ReadDot", 0.9f, 1, 0.035f, 0.055f),
        ("Side/MarkReadButton", 0.25f, 0, 0.75f, 0.26f),
    ];

    NotificationReferenceTheme? cachedTheme;
    (int? Copy, int? Side) appliedParts;
    (string? Category, string? Type)? categoryKey;
    double next;

    (int? Copy, int? Side) Parts => (Node.MaybeChild("Copy")?.ChildCount, Node.MaybeChild("Side")?.ChildCount);

    public void Apply(NotificationReferenceTheme theme)
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        (cachedTheme, appliedParts, categoryKey) = (theme, Parts, null);
        ActivityRaisedFace.Attach(Node, follow: false);
        foreach (var part in Node.AllBelow<Component>(inactive: true))
            if (part is AppTextStyle or LudoMivelNotificationNoticeIconV1 or LayoutGroup or FitContent
                || part.ClassName.HoldsAny("NoticeHistoryFx", "ShadowOnlyFx", "FinalPolish")) part.Enabled = false;
        if (Node.FixedHeight(240).Get<Picture>() is { } face && theme.rounded is { } sprite)
            (face.Sprite, face.Mode) = (sprite, PictureMode.Sliced);
        foreach (var (path, x, y, width, height) in Places) Node.MaybeAt(path)?.AtShares(x, y, width, height);
        StyleTexts();
        ShowIcon();
    }

    protected override void OnWake()
    {
        if (Node.GetAbove<NotificationReferenceTheme>(inactive: true) is { } theme) Apply(theme);
    }

    protected override void OnUpdate()
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        if (cachedTheme != null && App.Clock.RealTime >= next)
        {
            next = App.Clock.RealTime + Pause;
            if (Parts != appliedParts) Apply(cachedTheme);
        }
        ShowIcon();
    }

    void StyleTexts()
    {
        foreach (var text in Node.AllBelow<Label>(inactive: true).Where(text => text.Node.Parent!.Name != "Meta"))
            Font(text, text.Node.Name switch { "Title" => 40, "Time" => 24, _ => 30 },
                text.Node.Name == "Title" ? Color.White : Muted);
        foreach (var (name, lines) in ((string, int)[])[("Title", 1), ("Sub", 2)])
            if (Node.MaybeAt("Copy/" + name)?.Get<Label>() is { } text)
                (text.MaxLines, text.Wrap, text.Overflow) = (lines, lines > 1, TextOverflow.Ellipsis);
        Badge(Node.MaybeAt("Copy/TypePill"));
        Badge(Node.MaybeAt("Copy/ReadStatus"));
        if (Node.MaybeAt("Side/Time")?.Get<Label>() is { } time) (time.Align, time.Wrap) = (TextAlign.Right, false);
        foreach (var text in Node.MaybeAt("Side/MarkReadButton")?.AllBelow<Label>(inactive: true) ?? [])
        {
            LudoMivelButtonTypography.ApplyFont(text);
            (text.SizedBetween(20, 23).Size, text.Wrap, text.Color) = (23, false, Color.White);
        }
    }

    static void Badge(Node? badge)
    {
        foreach (var picture in badge?.AllBelow<Picture>(inactive: true) ?? []) picture.Enabled = false;
        if (badge?.FirstText is not { } text) return;
        Font(text, 22, Muted);
        text.SizedBetween(19, 22).Align = TextAlign.Left;
        text.CutToOneLine();
    }

    void ShowIcon()
    {
        var binder = Node.GetAbove<LudoMivelAAANotificationsPanelBackendBinder>(inactive: true);
        (string? Category, string? Type) key =
            binder is not null && binder.TryGetItem(Node.Name, out var item) ? (item.category, item.type) : default;
        if (key == categoryKey) return;
        categoryKey = key;
        Icon(Node.MaybeChild("NoticeIcon"), Icons.Of($"{key.Category} {key.Type}", Kind.Info), Gold);
    }
}
