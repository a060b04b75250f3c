namespace LudoMivel.Game;

/// <summary>The colour a text keeps; on gold every one of them turns black.</summary>
public enum AppTextColor
{
    Text,
    Muted,
    Gold,

    /// <summary>Black also on a button whose face is only close to gold.</summary>
    OnFace,

    /// <summary>Whatever the text has.</summary>
    Own,
}
