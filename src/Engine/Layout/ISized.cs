namespace LudoMivel.Engine;

/// <summary>Something on an object that tells groups and fitters how much room it wants. −1 = no opinion.</summary>
/// <remarks>Whoever answers calls <see cref="Layout.Mark"/> when an answer may have changed.</remarks>
public interface ISized
{
    float MinWidth => -1;

    float PreferredWidth => -1;

    /// <summary>The share of the room that is left once everybody has what they prefer.</summary>
    float FlexibleWidth => -1;

    /// <summary>Heights are asked for after the width was given, so a text may answer for the width it has.</summary>
    float MinHeight => -1;

    float PreferredHeight => -1;

    float FlexibleHeight => -1;

    /// <summary>The highest with an opinion decides; among equals the largest size. Hints stand at 1.</summary>
    int SizePriority => 0;
}
