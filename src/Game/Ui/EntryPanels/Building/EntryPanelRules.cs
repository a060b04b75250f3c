using static LudoMivel.Game.EntryPanelLook;

namespace LudoMivel.Game;

/// <summary>The rules sheet over an entry panel, hidden until it is asked for.</summary>
static class EntryPanelRules
{
    public static void Build(Node panel, EntryPanelLook look)
    {
        var backdrop = panel.Filled(look["RulesBackdrop"]).Hidden().Whooshing();
        // The panel keeps off a notch, which has to be dimmed as well.
        backdrop.Filled(look["RulesBackdropButton"], -400, -400, -400, -400).Tint(new(0, 0, 0, 0.78f))
            .Node.Tappable().ShowsState = false;
        var sheet = backdrop.Footed(look["RulesCard"], 1400, up: 24, sides: 24).RoundFace(Card, 54).Edged(Line, 1.5f);
        sheet.Get<Picture>()!.TakesHits = true;
        sheet.Topped(look["RulesTitle"], 70, 48, 54).Lettered("Duel Rules", 48, Text, TextAlign.Left);
        sheet.Filled(look["RulesBody"], 54, 310, 54, 144).Worded("", 34, Text.WithAlpha(0.78f));
        sheet.Footed(look["FullRulesLink"], 110, 185, 54).RoundFace(SwitchShell, 40.5f).Pressable()
            .Filled(look["FullRulesLinkText"]).Lettered("Read the full rules", 34, Text);
        sheet.Footed(look["RulesCloseButton"], 117, 48, 54).RoundFace(look.Accent, 40.5f).Pressable()
            .Filled("Label").Lettered("Got it", 36, look.Ink);
    }
}
