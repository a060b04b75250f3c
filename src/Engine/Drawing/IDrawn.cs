namespace LudoMivel.Engine;

/// <summary>Marks the components that have a say in drawing; the others are passed over.</summary>
interface IDrawn;
