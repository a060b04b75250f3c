namespace LudoMivel.Game.Tests;

/// <summary>A control in plain sight gets its taps: no clear sheet keeps them, no locked group refuses them.</summary>
static class UnseenLayers
{
    const float Faint = 0.03f;

    /// <summary>Taps may be held off for the length of a fade or a load.</summary>
    const double Patience = 3;

    public static void Check(Walk walk)
    {
        if (!walk.PassUntil(() => IsPageLoading || First() is null, Patience))
            throw new Finding($"An unseen layer: {First()}");
    }

    /// <summary>The page before stays in sight, locked, under a bar that says why.</summary>
    static bool IsPageLoading => PageView.Current?.Node.FindBelow("Progress") is { IsShown: true };

    static string? First()
    {
        var deaf = Find.All<Control>()
            .Where(control => control is { Interactable: true, Node.IsShown: true })
            .Select(control => new Target(control.Node, control.Box.ToScreen(control.Box.Rect.Center)))
            .Where(target => Target.IsOnScreen(target.Point) && !Hears(target)).ToList();
        if (FirstInSight(deaf) is not { } seen) return null;
        return $"{seen.Path} is in sight, and a tap on it lands on {HitTest.At(seen.Point)?.Node.FullPath}";
    }

    /// <summary>Another control may take the tap: a wider place to tap, or the ground that closes a list.</summary>
    static bool Hears(Target target) =>
        Target.TakerOf(HitTest.At(target.Point)) is { IsShown: true } taker && FadeGroup.InteractableAt(taker);

    /// <summary>Asks the hit test, which knows the order of drawing, while all that shows takes hits.</summary>
    static Target? FirstInSight(List<Target> targets)
    {
        if (targets is []) return null;
        var graphics = Find.All<Graphic>().FindAll(graphic => !graphic.TakesHits);
        var groups = Find.All<FadeGroup>().FindAll(group => !group.TakesHits);
        Open(true);
        var first = targets.Find(target =>
            Target.TakerOf(HitTest.AllAt(target.Point).Find(graphic => graphic.Alpha >= Faint)) == target.Node);
        Open(false);
        return first;

        void Open(bool open)
        {
            graphics.ForEach(graphic => graphic.TakesHits = open);
            groups.ForEach(group => group.TakesHits = open);
        }
    }
}
