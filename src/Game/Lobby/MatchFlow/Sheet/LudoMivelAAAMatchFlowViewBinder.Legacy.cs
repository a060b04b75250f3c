/*
 * Holds the two steps that Apply adds for an older sheet, one before the texts are written and one
 * after them.
 */
using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

// The sheets before the match-flow scene's.
public static partial class LudoMivelAAAMatchFlowViewBinder
{
    static void LayOutOlderSheet(Node panel) => LudoMivelAAAMatchFlowPanelLayoutUtility.ApplyMatchFlowLayout(panel);

    static void DressOlderSheet(Node panel, FlowMode mode, StageCopy copy) => OlderSheetLook.Apply(panel, mode, copy);
}
