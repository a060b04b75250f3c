/*
 * Eases a control's colours towards those of its pointer state. CupPointerState calls Step, which
 * colours the face and leaves the other parts to Paint.
 */
namespace LudoMivel.Game;

/// <summary>Paints a button or a tab by its state.</summary>
public abstract class CupColorState(float speed = 20) : CupPointerState(speed)
{
    CupColors current;

    protected abstract PointerColors Colors { get; }

    protected abstract void Paint(in CupColors colors);

    protected override void Step(float share)
    {
        // A full share, as on enabling, skips the blend, so nothing fades in from the default
        // colours.
        current = share >= 1 ? Pick(Colors) : current.Toward(Pick(Colors), share);
        (Get<Button>()?.TargetGraphic as Picture ?? Get<Picture>())?.Color = current.Face;
        Paint(current);
    }
}
