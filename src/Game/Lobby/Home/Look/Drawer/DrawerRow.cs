namespace LudoMivel.Game;

/// <summary>A row of the drawer: the name of its button, its letter and its words.</summary>
public sealed record DrawerRow(string Name, string Icon, string Title, string Subtitle);
