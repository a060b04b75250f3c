namespace LudoMivel.Engine;

/// <summary>How a sprite fills its rectangle.</summary>
public enum PictureMode
{
    /// <summary>The whole sprite, stretched.</summary>
    Simple,

    /// <summary>The sprite's borders keep their size, its middle is stretched.</summary>
    Sliced,

    /// <summary>As much of the sprite as <see cref="Picture.Fill"/> says, from the left.</summary>
    FilledAcross,

    /// <summary>As much of the sprite as <see cref="Picture.Fill"/> says, around the middle.</summary>
    FilledAround,
}
