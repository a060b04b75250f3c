namespace LudoMivel.Game;

/// <summary>The lobby's short message. A new one replaces the old, and none stands in the way of a tap.</summary>
sealed class HomeToast(LudoMivelAAAHomeController home)
{
    const float FadeIn = 0.14f, Stay = 1.55f, FadeOut = 0.2f, LettersASecond = 22;

    /// <summary>In units. A taller control is a card or a whole page, which no toast hides.</summary>
    const float TallestButton = 170, Step = 20;

    Routine? showing;
    Vector2? usualPlace;
    bool tellsOfAWait;

    Node? Root => home.Objects.FindStartupObject(HomeNames.Toast);

    public void Show(string message)
    {
        if (Root is not { } root || !home.Node.IsActive
            || home.Objects.FindStartupObject("AAAToastText")?.Get<Label>() is not { } text)
        {
            LudoMivelInAppWebView.ShowOpeningToast(message);
            return;
        }
        (text.Text, text.Markup) = (LudoMivelAAAFinalPrototypeLayoutCommon.SanitizeToastText(message) ?? "", false);
        if (text.Size < 24) text.Size = 28;
        showing?.Stop();
        tellsOfAWait = message.EndsWith("...", StringComparison.Ordinal);

        // A refusal may be told nowhere else, and has to be read to the end.
        var stay = tellsOfAWait ? Stay : Math.Max(Stay, message.Length / LettersASecond);
        showing = home.Run(ToastRoutine(root.GetOrAdd<FadeGroup>(), stay, tellsOfAWait));
        PlaceClear(root.Box);
    }

    public void Hide()
    {
        showing?.Stop();
        Root?.Switch(false);
    }

    public void EndWait()
    {
        if (tellsOfAWait) Hide();
    }

    /// <summary>As little above its usual place as leaves every button and field in sight.</summary>
    void PlaceClear(Box toast)
    {
        var (screen, usual) = (toast.Parent!, usualPlace ??= toast.Position);
        Layout.Rebuild(toast);
        var controls = new List<(Rect Bounds, Control Control)>();
        foreach (var control in Find.Each<Control>())
            if (control.Box.BoundsIn(screen) is { Height: <= TallestButton } bounds) controls.Add((bounds, control));

        toast.Position = usual;
        var place = toast.BoundsIn(screen);
        for (var up = 0f; place.Max.Y + up < screen.Rect.Max.Y; up += Step)
        {
            var at = place with { Min = place.Min + new Vector2(0, up) };
            if (controls.Exists(it => at.Overlaps(it.Bounds) && it.Control.IsWithinReach)) continue;
            toast.Position = usual + new Vector2(0, up);
            return;
        }
    }

    /// <summary>Back ends the wait that a toast tells of, and so the toast.</summary>
    static IEnumerator ToastRoutine(FadeGroup group, float stay, bool isOfAWait)
    {
        var backPresses = App.Back.Presses;
        group.SetShown(false);
        group.Node.Active = true;
        // What a wait is for may be there at once.
        var start = App.Clock.RealTime + (isOfAWait ? LateCover.Unnoticed : 0);
        for (var age = 0f; age < FadeIn + stay + FadeOut; age = (float)(App.Clock.RealTime - start))
        {
            if (isOfAWait && App.Back.Presses != backPresses) break;
            group.Alpha = Ease.OutWithin(age / FadeIn) - Ease.OutWithin((age - FadeIn - stay) / FadeOut);
            yield return null;
        }
        group.Node.Active = false;
    }
}
