using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

/// <summary>One button as the palette guard knows it.</summary>
sealed class GuardedButton(Button button)
{
    static readonly ConditionalWeakTable<Button, GuardedButton> Known = [];

    static readonly string[]
        LookOwners =
        [
            nameof(LudoMivelClassicControl3D), nameof(LudoMivelHomeControl3D), nameof(LudoMivelHistoryControl3D),
            nameof(LudoMivelProfileControl3D), "LudoMivelAAAClassicModeSwitchState",
            "LudoMivelPlayFreeSubmitButtonColorLockV1", "LudoMivelAAAPlayFreeOpenButton",
        ],
        GameplayWords = ["board", "token", "pawn", "piece", "dice", "seat"],
        PictureWords = ["icon", "glyph", "avatar", "logo", "flag", "photo", "portrait", "mascot"],
        ChromeWords =
        [
            "fill", "background", "bg", "glow", "ring", "chrome", "active", "selected", "highlight", "pill", "surface",
            "button",
        ];

    readonly List<Picture> chrome = [];
    Shadow? outline, shadow;
    int revision = -1;
    bool hasLookOwner, isLogged, isChanged;

    /// <summary>On the board green is a player's colour.</summary>
    public bool IsGameplay { get; private set; }

    public static GuardedButton Of(Button button) => Known.GetValue(button, static button => new(button));

    /// <summary>Looks its parts up again when they have changed; true when it did.</summary>
    public bool Refresh()
    {
        var node = button.Node;
        if (revision == node.Revision) return false;
        revision = node.Revision;
        IsGameplay = SceneNames.Gameplay.Equals(node.Scene?.Name, StringComparison.OrdinalIgnoreCase)
            && IsOnBoard(node);
        hasLookOwner = node.CarriesClass(LookOwners);
        (outline, shadow) = (node.Get<Outline>(), node.Get<Shadow>());
        chrome.Clear();
        node.CollectBelow(chrome, inactive: true);
        chrome.RemoveAll(static image =>
            image.Node.Name.HoldsAny(PictureWords) || !image.Node.Name.HoldsAny(ChromeWords));
        return true;
    }

    public bool Recolor()
    {
        if (button == null) return false;
        if (revision < 0) Refresh();
        if (hasLookOwner) return false;
        isChanged = false;
        if (button.TargetGraphic is { } face) face.Color = Replace(face.Color);
        var states = button.Colors;
        button.Colors = states with
        {
            Normal = Replace(states.Normal),
            Hover = Replace(states.Hover),
            Pressed = Replace(states.Pressed),
            Selected = Replace(states.Selected),
            Disabled = Replace(states.Disabled),
        };
        if (outline != null) outline.Color = Replace(outline.Color);
        if (shadow != null) shadow.Color = Replace(shadow.Color);
        foreach (var image in chrome) image.Color = Replace(image.Color);
        if (isChanged && !isLogged)
            Log.Info($"[RuntimeButtonPalette] Green button -> #F9A418 path={button.Node.FullPath}");
        isLogged |= isChanged;
        return isChanged;
    }

    Color Replace(Color color)
    {
        if (!LooksGreen(color)) return color;
        isChanged = true;
        return DepthPalette.BrandOrange.WithAlpha(color.A);
    }

    static bool LooksGreen(Color color)
    {
        var (red, green, blue, alpha) = color;
        if (green <= 1.035f * red || green <= 1.015f * blue || green < 0.22f || alpha <= 0.025f) return false;
        var range = green - Math.Min(red, blue);
        var hue = (2 + (blue - red) / range) / 6;
        return hue is >= 0.245f and <= 0.455f && range / green >= 0.28f;
    }

    public static bool IsOnBoard(Node? node) =>
        node is not null && (node.Name.HoldsAny(GameplayWords) || IsOnBoard(node.Parent));
}
