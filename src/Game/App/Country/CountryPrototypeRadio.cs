/*
 * Draws the mark of a choice in units of its own radius, so the same numbers serve any size of
 * box. Selected decides between the two looks.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>A ring, or a gold disc with a tick.</summary>
public sealed class CountryPrototypeRadio : Graphic
{
    static readonly Color Gold = Color.Hex("#F4CF75"), Ring = Color.Hex("#6886A6"), Night = Color.Hex("#142238");
    static readonly SKPath Tick = new IconPath().Line(-0.43f, 0.02f, -0.08f, 0.35f, 0.48f, -0.37f);

    public bool Selected { get; set => Set(ref field, value); }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        canvas.Translate(Box.Width / 2, Box.Height / 2);
        // The shorter side sets the radius: in a box of 40 by 30 one unit is 15.
        canvas.Scale(Math.Min(Box.Width, Box.Height) / 2);
        var pen = new IconPen(canvas, ink);
        // The ring is a full disc with a darker one of 0.8 laid over it, so the order matters. At
        // a radius of 15 the rim is 3 wide.
        pen.Disc(0, 0, 1, Selected ? Gold : Ring);
        if (Selected) pen.Line(Tick, 0.17f, Night);
        else pen.Disc(0, 0, 0.8f, Night);
    }
}
