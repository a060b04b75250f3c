namespace LudoMivel.Game;

/// <summary>Carries the layout of a history or notification page, or knows who below it does.</summary>
public interface IActivityPage
{
    ActivityPrototypeLayout? Prototype { get; }
}
