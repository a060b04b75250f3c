/*
 * Keeps an answer's visibility, its chevron and its question's colour in step by changing them
 * only through SetOpen, which the button reaches through Toggle. Waking applies openOnStart,
 * whatever state the nodes were saved in.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A question that unfolds its answer; shown in "Legacy.Support.Scripted".</summary>
public sealed class LudoMivelFaqToggle : Component
{
    [MayBeEmpty] public Node? answerRoot;
    [MayBeEmpty] public Label? questionText, chevronText;
    [MayBeEmpty] public Button? button;
    public bool openOnStart;

    bool isOpen;

    public void Toggle() => SetOpen(!isOpen);

    public void SetOpen(bool open)
    {
        isOpen = open;
        answerRoot?.Active = open;
        chevronText?.Text = open ? "⌃" : "⌄";
        questionText?.Color = open ? Color.Hex("#58C6FF") : Color.White;
    }

    protected override void OnWake()
    {
        (button ??= Get<Button>())?.Clicked.Add(Toggle);
        SetOpen(openOnStart);
    }
}
