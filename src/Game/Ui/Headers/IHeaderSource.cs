namespace LudoMivel.Game;

/// <summary>A component that knows the header of its screen better than the names of its objects tell.</summary>
public interface IHeaderSource
{
    /// <summary>Asked once, when the scene has loaded. One that must not scroll has <c>Scroll = null</c>.</summary>
    Header? Header => null;

    /// <summary>A title, found by whatever means, that slides in with a sheet.</summary>
    (Box Title, Box Sheet)? SlidingTitle => null;
}
