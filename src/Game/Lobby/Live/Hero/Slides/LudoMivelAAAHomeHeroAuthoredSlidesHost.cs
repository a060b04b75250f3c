/*
 * Finds the hero's slides by walking the children of one host node, which may hold other things
 * besides. Indexes count slides alone, in child order, and a missing hero or host simply yields no
 * slides.
 */
namespace LudoMivel.Game;

/// <summary>The object whose children are the hero's slides.</summary>
public sealed class LudoMivelAAAHomeHeroAuthoredSlidesHost : Component
{
    public const string HostName = "HeroAuthoredSlides";

    public static Node? FindHost(Node? hero) => hero.OrNull()?.Nearest(HostName);

    public static bool HasAuthoredSlides(Node? hero) => GetSlide(FindHost(hero), 0) is not null;

    public static int CountSlides(Node? host) => host.OrNull()?.Children.Count(IsSlide) ?? 0;

    /// <summary>
    /// Replaces what the list held. With no host the list is left as it was.
    /// </summary>
    public static void CollectSlides(Node? host, List<Node>? slides)
    {
        if (host == null || slides is null) return;
        slides.Clear();
        foreach (var child in host.Children)
            if (IsSlide(child)) slides.Add(child);
    }

    /// <summary>
    /// Among the children Frame, HeroSlide_0 and HeroSlide_1, index 1 gives HeroSlide_1, as the
    /// countdown moves only on slides. A negative or too large index gives null.
    /// </summary>
    public static Node? GetSlide(Node? host, int index)
    {
        if (host == null) return null;
        foreach (var child in host.Children)
            if (IsSlide(child) && index-- == 0) return child;
        return null;
    }

    /// <summary>
    /// Either sign is enough: the settings component, or the exact-case name prefix for a slide
    /// without one.
    /// </summary>
    internal static bool IsSlide(Node node) => node.Get<LudoMivelAAAHomeHeroAuthoredSlide>() is not null
        || node.Name.StartsWith("HeroSlide_", StringComparison.Ordinal);
}
