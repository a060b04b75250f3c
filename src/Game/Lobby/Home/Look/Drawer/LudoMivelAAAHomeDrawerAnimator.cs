/*
 * Slides the drawer between its resting place and a hidden one below it, while the shade fades.
 * Configure must supply the nodes first. AnimateOpen and AnimateClose either finish at once or run
 * Slide, and both ways end in Finish, which alone sets IsOpen and starts the row intro. One
 * routine field holds the current slide, so a new request stops the one before.
 */
namespace LudoMivel.Game;

/// <summary>Opens and shuts the drawer: at once in fast navigation, else sliding from below.</summary>
[Single]
public sealed class LudoMivelAAAHomeDrawerAnimator : Component
{
    const float ShadeFadeDuration = 0.18f, OpenDuration = 0.24f, CloseDuration = 0.2f, HiddenOffsetMultiplier = 1.12f;

    Node? shade, drawer;
    LudoMivelAAAHomeDrawerItemIntro? drawerIntro;
    Vector2 visiblePosition;
    Routine? routine;

    /// <summary>Changes when a movement ends.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>
    /// A drawer 1250 high hides 1400 below its resting place, so its top edge is clear of where its
    /// bottom edge rests.
    /// </summary>
    Vector2 HiddenPosition => visiblePosition - new Vector2(0, (drawer?.Box.Height ?? 0) * HiddenOffsetMultiplier);

    /// <summary>
    /// A cubic Bézier with the values 0, 0.8, 1 and 1, so it starts fast and settles softly: at
    /// half time it gives 0.3 + 0.375 + 0.125 = 0.8.
    /// </summary>
    public static float EaseDrawerOpen(float time)
    {
        var u = Math.Clamp(time, 0, 1);
        return 3 * (1 - u) * (1 - u) * u * 0.8f + 3 * (1 - u) * u * u + u * u * u;
    }

    /// <summary>The drawer's place is taken once, at rest; taken in motion it would creep downwards.</summary>
    public void Configure(Box? shadeRect, Box? drawerRect, LudoMivelAAAHomeDrawerItemIntro? intro) =>
        (shade, drawer, drawerIntro, visiblePosition) =
            (shadeRect?.Node, drawerRect?.Node, intro, drawerRect?.Position ?? default);

    public void AnimateOpen() => Animate(open: true);

    public void AnimateClose() => Animate(open: false);

    public void SetOpenImmediate(bool open)
    {
        // A slide left running would move the drawer again after Finish has placed it.
        routine?.Stop();
        Finish(open);
    }

    /// <summary>
    /// A request for the present state does nothing at rest. During a slide IsOpen still holds the
    /// old state, so the running routine is checked too.
    /// </summary>
    void Animate(bool open)
    {
        if (FastNavigationMode.IsOn || !IsActiveAndEnabled) SetOpenImmediate(open);
        else if (open != IsOpen || routine is { Done: false })
        {
            routine?.Stop();
            routine = Run(Slide(open));
        }
    }

    IEnumerator Slide(bool open)
    {
        shade?.Switch(true);
        drawer?.Switch(true);
        var seconds = open ? OpenDuration : CloseDuration;
        for (var time = 0f; time < seconds; time += App.Clock.UnscaledStep)
        {
            // Closing uses the complement of the same curve: halfway through, slid is 0.8 and the
            // drawer's alpha is 0.2.
            var (dim, slid) = (UIEase.OutCubic(time / ShadeFadeDuration), EaseDrawerOpen(time / seconds));
            shade?.Get<FadeGroup>()!.Alpha = open ? dim : 1 - dim;
            drawer?.Get<FadeGroup>()!.Alpha = open ? slid : 1 - slid;
            drawer?.Box.Position = Vector2.Lerp(HiddenPosition, visiblePosition, open ? slid : 1 - slid);
            yield return null;
        }
        Finish(open);
    }

    /// <summary>
    /// The loop in Slide stops before its share reaches 1, so the exact end position is set here.
    /// </summary>
    void Finish(bool open)
    {
        IsOpen = open;
        shade?.Switch(open);
        drawer?.Switch(open);
        drawer?.Box.Position = open ? visiblePosition : HiddenPosition;
        // The intro's Play returns early while it is inactive, so the drawer must be switched on
        // first.
        if (open) drawerIntro.OrNull()?.Play();
    }
}
