namespace LudoMivel.Tour;

/// <summary>One thing that the player does, or that happens to them. A text alone is a tap.</summary>
public sealed record Step(Action<Visitor> Take)
{
    const double Patience = 15;

    public static readonly Step Enter = new(_ => Hand.Press(Key.Enter));

    /// <summary>What it taps, if a tap is all that it is.</summary>
    public string? Tapped { get; private init; }

    public static implicit operator Step(string what) => new(_ => Hand.Tap(OneOf(what))) { Tapped = what };

    public static Step Fill(string field, string text) => new(_ => Hand.Fill(OneOf(field), text));

    public static Step Wait(double seconds) => new(visitor => visitor.Pass(seconds));

    /// <summary>Minutes may pass until it shows.</summary>
    public static Step Await(string what) => new(visitor =>
    {
        for (var second = 0; second < 600 && !Hand.Sees(what); second++) visitor.Pass(1);
    });

    public static Step Do(Action<WholeApp> act) => new(visitor => act(visitor.App));

    /// <summary>The operator words its pages itself, so their buttons have two names: "Pay|Payer".</summary>
    static string OneOf(string what)
    {
        var names = what.Split('|');
        Hand.WaitUntil(() => Array.Exists(names, IsThere), Patience, $"\"{what}\"");
        return names.First(IsThere);
    }

    // What has a name may be scrolled out of sight: the hand scrolls to it.
    static bool IsThere(string name) => Find.Active(name) is { IsShown: true } || Hand.Sees(name);
}
