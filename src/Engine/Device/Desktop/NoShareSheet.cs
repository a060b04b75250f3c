namespace LudoMivel.Engine;

/// <summary>Desktops have no sheet that every app answers to.</summary>
public sealed class NoShareSheet : IShareSheet
{
    public bool Share(string title, string text) => false;
}
