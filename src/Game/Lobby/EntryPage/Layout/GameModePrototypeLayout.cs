/*
 * Fits a mode's page, drawn in prototype pixels, to the real width of the safe area. Apply is the
 * entry point: it derives one unit from that width, rescales boxes, type and corners only when the
 * unit has changed, then lets the form write the note, places the frame, and sizes the scroll
 * content from the height the form answers. FontFor and IsSelectionCheck answer IGameModePage's
 * questions about single labels.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The frame of a mode's page, in the prototype's pixels: header, scrolling form, dock with a note.</summary>
public sealed class GameModePrototypeLayout
{
    const float HeaderHeight = 87, FooterHeight = 32, LeastNote = 11, LongestNote = 34;

    float scaledUnit;

    public bool Enabled { get; set; } = true;
    public required PrototypePage Page { get; init; }
    public required Engine.Box Safe { get; init; }
    public required Engine.Box Header { get; init; }
    public required Engine.Box Dock { get; init; }
    public required Engine.Box Footer { get; init; }
    public required ScrollView Scroll { get; init; }
    public required Graphic Background { get; init; }
    public required Label Note { get; init; }

    /// <summary>What scrolls: the entries of Duel or Arena, or a cup.</summary>
    public required GameModeForm Form { get; init; }

    public static GameModePrototypeLayout? For(Node? node) =>
        (ScreenOwners.Of(node, ScreenKind.GameMode) as IGameModePage)?.Prototype;

    /// <summary>
    /// Matches by label identity in the page's type list; a label that isn't listed gets Regular.
    /// </summary>
    public Font FontFor(Label text)
    {
        foreach (var type in Page.Types)
            if (type.Text == text) return FontOf(type.Weight);
        return Font.Regular;
    }

    public bool IsSelectionCheck(Label text) => Form is EntryForm entry && entry.IsSelectionCheck(text);

    public void Apply()
    {
        if (!Enabled) return;
        HomePrototypeLayout.PhysicalSafe(Safe);
        var unit = Safe.Width / PrototypeWidth;
        // A safe area without width would make the height below a division by zero.
        if (unit <= 0) return;
        if (unit != scaledUnit) Scale(scaledUnit = unit);
        // The note must be written before PlaceFrame, which measures its height to size the dock.
        Form.WriteNote(Note);
        PlaceFrame(Safe.Height / unit, unit);
        Content(Scroll, (Form.Place(unit) + 25) * unit);
        foreach (var control in Page.Controls) Form.Paint(control);
    }

    void Scale(float unit)
    {
        Place(Page.Boxes, unit);
        foreach (var (text, size, weight) in Page.Types)
        {
            Style(text, FontOf(weight), size, unit, smallest: 0.8f);
            text.Overflow = TextOverflow.Ellipsis;
        }
        foreach (var face in Page.Surfaces) face.Radius = face.PrototypeCssRadius * unit;
    }

    /// <summary>
    /// The note's height, held between 11 and 34, drives the dock and the viewport. A note of 20
    /// gives a dock of 96 and a bottom inset of 128, which is the dock plus the footer's 32.
    /// </summary>
    void PlaceFrame(float height, float unit)
    {
        var note = Math.Clamp(Note.HeightAt(390 * unit) / unit, LeastNote, LongestNote);
        At(Header, 0, 0, PrototypeWidth, HeaderHeight, unit);
        At(Footer, 0, height - FooterHeight, PrototypeWidth, FooterHeight, unit);
        At(Dock, 0, height - FooterHeight - (note + 76), PrototypeWidth, note + 76, unit);
        At(Note.Box, 20, 68, 390, note, unit);
        Viewport(Scroll, HeaderHeight, note + 108, unit);
        FullBleed(Background);
    }
}
