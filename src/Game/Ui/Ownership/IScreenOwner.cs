namespace LudoMivel.Game;

/// <summary>A component that styles its object and all below it, so that the kit's passes keep off.</summary>
public interface IScreenOwner
{
    /// <summary>Asked anew every time: <see cref="ScreenKind.None"/> while its layout is switched off.</summary>
    ScreenKind Screen { get; }

    /// <summary>For a screen that owns only some of what lies below it.</summary>
    bool Owns(Node node, Styling styling) => true;

    /// <summary>The font of a button's label; none leaves the choice to the kit.</summary>
    Font? FontFor(Label text) => null;

    /// <summary>Styles a label wholly, in place of the kit. True when it did.</summary>
    bool StyleText(Label text) => false;

    /// <summary>A check mark on a chosen card, which is always black.</summary>
    bool IsSelectionCheck(Label text) => false;

    /// <summary>Lays the screen out now; asked for in place of a repair by the kit.</summary>
    void Apply() { }
}
