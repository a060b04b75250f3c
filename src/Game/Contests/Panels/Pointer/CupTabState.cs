/*
 * Switches a tab between its idle and its chosen palette; CupColorState does the easing, and Paint
 * colours the label.
 */
namespace LudoMivel.Game;

/// <summary>Paints an event tab, chosen or not.</summary>
public abstract class CupTabState(PointerColors idle, PointerColors chosen, float speed = 20)
    : CupColorState(speed), ICupTab
{
    Label? label;
    bool isChosen;

    public PointerColors Chosen { get; set; } = chosen;

    protected override PointerColors Colors => isChosen ? Chosen : idle;

    public void SetActiveState(bool value)
    {
        isChosen = value;
        // Before the first paint the colours are applied at once; later changes ease in with the
        // updates.
        if (label is null) Step(1);
    }

    protected override void Paint(in CupColors colors) =>
        (label ??= Node.GetBelow<Label>(inactive: true))?.Color = colors.Title;
}
