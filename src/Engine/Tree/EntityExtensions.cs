namespace LudoMivel.Engine;

/// <summary>Lets what is destroyed read as null.</summary>
public static class EntityExtensions
{
    /// <summary>The reference itself, or null when it was destroyed: for <c>?.</c>, <c>??</c> and patterns.</summary>
    public static T? OrNull<T>(this T? entity) where T : Entity => entity is { IsDestroyed: false } ? entity : null;

    /// <summary>The rectangle itself, or null when its object was destroyed.</summary>
    public static Box? OrNull(this Box? box) => box is { Node.IsDestroyed: false } ? box : null;
}
