namespace LudoMivel.Game;

/// <summary>The objects of the connectivity pill.</summary>
public sealed record PillParts(
    Picture Body, FadeGroup Group, Picture Glow, Picture[] Bars, Picture Dot, Label Caption, Label Status)
{
    public const string BodyName = "LmConnPill";

    public Outline? Border { get; } = Body.Get<Outline>();

    public Outline? DotGlow { get; } = Dot.Get<Outline>();

    /// <summary>Finds and dresses them; none when one is missing. A part beside the body is moved into it.</summary>
    public static PillParts? Below(Node root)
    {
        if (root.Get<Canvas>() is null || root.Child(BodyName) is not { } pill) return null;
        Picture[] bars = [.. Enumerable.Range(1, 4).Select(no => Part<Picture>($"LmConnBar_{no}")).OfType<Picture>()];
        if (bars.Length < 4 || pill.Get<Picture>() is not { } body || pill.Get<FadeGroup>() is not { } group
            || Part<Picture>("LmConnInnerGlow") is not { } glow || Part<Picture>("LmConnLiveDot") is not { } dot
            || Part<Label>("LmConnNetText") is not { } caption || Part<Label>("LmConnStatusText") is not { } status)
            return null;
        Array.ForEach([body, glow, .. bars], Capsule.Stretch);
        Capsule.Dot(dot);
        (group.TakesHits, group.Interactable) = (false, false);
        return new(body, group, glow, bars, dot, caption, status);

        T? Part<T>(string name) where T : class
        {
            root.MaybeChild(name)?.SetParent(pill);
            return pill.Child(name)?.Get<T>();
        }
    }
}
