namespace LudoMivel.Game;

/// <summary>Why the app is offline on a computer that several users share.</summary>
public static class AccountHomeTexts
{
    public const string
        OthersPlay = "Another user of this computer has LudoMivel open. Your account is safe. "
            + "You are back online when they close it.",
        KeptByOthers = "Your account is kept by another user of this computer. It is safe. "
            + "You are back online when they open LudoMivel.";
}
