/*
 * Lists the interface's sounds as names, peaks and short recipes, which the program runs one by
 * one and saves under the cue's name. Most recipes stand in the table itself; the one that needs a
 * loop has a method. What comes after the clip's length is cut off, and Save fades the last 30 ms.
 */
using static LudoMivel.Sounds.Voices;

namespace LudoMivel.Sounds;

/// <summary>What buttons, switches and pages sound like: single wooden notes, all from one scale (F A C D G).</summary>
static class InterfaceCues
{
    /// <summary>
    /// Where Air is the only voice, its seconds equal the clip's, so that its swell is neither cut
    /// short nor followed by silence: change both together.
    /// </summary>
    public static readonly Cue[] All =
    [
        new("click", 0.32, () => new Clip(0.12).Add(0, 1, Balafon(84, 0.4)).Add(0, 0.35, Knock(1900, 0.004))),
        new("back", 0.32, () => new Clip(0.2).Add(0, 1, Balafon(79, 0.4)).Add(0.05, 0.8, Balafon(72, 0.5))),
        new("continue", 0.42, () => new Clip(0.5).Add(0, 0.8, Balafon(77)).Add(0.07, 1, Balafon(84)).InRoom(0.15)),
        new("toggle", 0.3, () => new Clip(0.12).Add(0, 0.8, Knock(900, 0.006)).Add(0.035, 1, Balafon(81, 0.3))),
        new("error", 0.36, () => new Clip(0.4).Add(0, 1, Balafon(62, 0.7)).Add(0.11, 1, Balafon(61, 0.8))),
        new("countrySelect", 0.4, () => new Clip(0.7).Add(0, 0.8, Balafon(77)).Add(0.06, 0.8, Balafon(81))
            .Add(0.12, 1, Balafon(86)).InRoom(0.2)),
        new("notification", 0.42,
            () => new Clip(1.1).Add(0, 0.8, Bell(84, 0.8)).Add(0.13, 1, Bell(89, 1)).InRoom(0.25)),
        new("coinReward", 0.45, CoinReward),
        new("loadingComplete", 0.42, () => new Clip(1.2).Add(0, 0.7, Kora(65, 0.5)).Add(0.08, 0.7, Kora(72, 0.5))
            .Add(0.16, 1, Kora(77, 0.6)).InRoom(0.25)),
        new("panelOpen", 0.2, () => new Clip(0.26).Add(0, 1, Air(0.26, 500, 2600))),
        new("panelClose", 0.18, () => new Clip(0.22).Add(0, 1, Air(0.22, 2200, 450))),
        new("whoosh", 0.26, () => new Clip(0.42).Add(0, 1, Air(0.42, 380, 2100))),
    ];

    static Clip CoinReward()
    {
        var clip = new Clip(1.4);
        double[] notes = [89, 93, 96, 101];
        // The gains climb 0.7, 0.8, 0.9, 1, so the run leans towards its top note, which comes at
        // 0.225 s.
        for (var i = 0; i < notes.Length; i++) clip.Add(i * 0.075, 0.7 + 0.1 * i, Bell(notes[i], 0.7));
        return clip.Add(0.34, 0.35, Bell(108, 0.5)).InRoom(0.25);
    }
}
