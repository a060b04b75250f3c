/*
 * Shows a message on a panel that is found or built once per page and then reused. The panel
 * carries this component, whose showing field holds the running fade, so a new message can replace
 * an old one at any moment.
 */
namespace LudoMivel.Game;

/// <summary>A short line near the lower edge of the country page.</summary>
public sealed class CountryToast : Component
{
    const string ObjectName = "CountryHelpToast";
    const float FadeIn = 0.18f, Hold = 2.4f, FadeOut = 0.28f;

    Routine? showing;

    /// <summary>Uses the page's own panel where it has one.</summary>
    public static void Show(Node page, string? message)
    {
        // A blank message leaves a toast that is already up alone.
        if (message.IsBlank()) return;
        var panel = page.Named(ObjectName) ?? Build(page);
        panel.Active = true;
        panel.GetBelow<Label>(inactive: true)?.Text = message!;
        var toast = panel.GetOrAdd<CountryToast>();
        // Two fades would both write the group's alpha, so the older one is stopped first.
        toast.Stop(toast.showing);
        toast.showing = toast.Run(Fade(panel.GetOrAdd<FadeGroup>()));
    }

    static Node Build(Node page) => page.Hung(ObjectName, Anchor.Bottom, new(0, 220), new(920, 96))
        .Tint(new(0.05f, 0.05f, 0.07f, 0.94f)).Node
        .With(panel => panel.Filled("Label", 28, 16, 28, 16).Say("", 28, Font.Bold, new(1, 0.97f, 0.92f)));

    static IEnumerator Fade(FadeGroup group)
    {
        // The panel stays active after it has faded, so it must not catch taps meant for the page.
        group.Interactable = group.TakesHits = false;
        for (var time = 0f; time < FadeIn + Hold + FadeOut; time += App.Clock.UnscaledStep)
        {
            // The lower of two ramps, capped at 1. Of 2.86 s in all, 0.09 s gives 0.5 on the way
            // in, 1 s gives 1, and 2.72 s gives 0.5 on the way out.
            group.Alpha = Math.Min(1, Math.Min(time / FadeIn, (FadeIn + Hold + FadeOut - time) / FadeOut));
            yield return null;
        }
        // The last pass of the loop may end a little above 0.
        group.Alpha = 0;
    }
}
