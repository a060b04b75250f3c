namespace LudoMivel.Engine;

public sealed record DropDownOption(string Text, Sprite? Picture = null);
