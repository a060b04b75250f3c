namespace LudoMivel.Game;

/// <summary>Who chooses the font of a button's label: a call to action, the screen it is on, else the app.</summary>
static class ButtonFont
{
    /// <summary>True when it is a call to action, which also has its colour by then.</summary>
    public static bool Apply(Label text, OwnersAbove owners)
    {
        foreach (var owner in owners.Current)
            if (owner.Screen != ScreenKind.None && owner.StyleText(text)) return false;
        if (CtaLabelStyle.TryApply(text)) return true;

        var (screen, font) = OfScreen(text, owners);
        text.Font = font ?? ButtonTypeSettings.Current.Inter;
        text.Look = font?.Look ?? ButtonTypeSettings.Current.CleanMaterial;
        var isPlain = screen is ScreenKind.None or ScreenKind.Profile;
        var keepsStyle = isPlain || screen is ScreenKind.Refer or ScreenKind.Activity;
        text.FontStyle = keepsStyle ? text.FontStyle & ~FontStyle.Bold : FontStyle.Normal;
        if (isPlain) (text.Weight, text.HasGradient) = (400, false);
        return false;
    }

    static (ScreenKind Screen, Font? Font) OfScreen(Label text, OwnersAbove owners)
    {
        (ScreenKind Screen, Font? Font) first = (ScreenKind.None, null);
        foreach (var owner in owners.Current)
        {
            var screen = owner.Screen;
            if (first.Font is not null && screen >= first.Screen) continue;
            if (ScreenOwners.Does(screen, Styling.Font) && owner.Owns(text.Node, Styling.Font)
                && owner.FontFor(text) is { } font) first = (screen, font);
        }
        return first;
    }
}
