namespace LudoMivel.Game.Legacy;

/// <summary>The curves, tweens and look-ups that the older splashes and country pages share.</summary>
static class StartMotion
{
    static readonly string[] Percents = [.. Enumerable.Range(0, 101).Select(number => $"{number}%")];

    public static float RealNow => (float)App.Clock.RealTime;

    public static float GameNow => (float)App.Clock.Time;

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    public static string Percent(float share) => Percents[(int)MathF.Round(100 * Clamp01(share))];

    /// <summary>A sine between 0 and 1.</summary>
    public static float Swell(float angle) => (MathF.Sin(angle) + 1) / 2;

    /// <summary>Shoots a tenth beyond its end and comes back.</summary>
    public static float EaseOutBack(float x) => 1 + 2.70158f * MathF.Pow(x - 1, 3) + 1.70158f * MathF.Pow(x - 1, 2);

    public static float EaseInOutCubic(float x) => x < 0.5f ? 4 * x * x * x : 1 - MathF.Pow(2 - 2 * x, 3) / 2;

    /// <summary>Shows a growing share in every frame, and at last exactly 1, also when it is cut short.</summary>
    public static IEnumerator Over(float seconds, Action<float>? show, bool real = true, Func<bool>? cut = null)
    {
        for (var elapsed = 0f; elapsed < seconds && cut?.Invoke() != true;)
        {
            elapsed += real ? App.Clock.UnscaledStep : App.Clock.Step;
            show?.Invoke(Math.Min(elapsed / seconds, 1));
            yield return null;
        }
        show?.Invoke(1);
    }

    public static void SetAlpha(Graphic? graphic, float alpha) => graphic?.Color = graphic.Color.WithAlpha(alpha);

    /// <summary>Its fade group, added when missing, which lets pointers through.</summary>
    public static FadeGroup? GroupOf(Box? box)
    {
        var group = box?.Node.GetOrAdd<FadeGroup>();
        group?.SetTouchable(false);
        return group;
    }

    /// <summary>The object of the first of these names that is there.</summary>
    public static Box? Part(Node root, params string[] names) => root.EachNamed(names).FirstOrDefault()?.Box;

    public static T? Part<T>(Node root, params string[] names) where T : Component =>
        root.EachNamed(names).Select(node => node.Get<T>()).OfType<T>().FirstOrDefault();

    public static List<Box> Parts(Node root, Func<string, bool> named) =>
        [.. root.SelfAndBelow().Where(node => named(node.Name)).Select(node => node.Box)];

    public static bool Mentions(string text, string word) => text.Contains(word, StringComparison.OrdinalIgnoreCase);
}
