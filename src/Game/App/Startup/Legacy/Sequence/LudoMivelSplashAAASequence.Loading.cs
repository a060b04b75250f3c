/*
 * Sequence picks one of two routines: RunLoadingToEnd fills a bar by the clock, and
 * SyncRealAppLoadingProgress waits for the real start. Both pick the message by progress and both
 * end early on a skip; CompleteLoading then sets the final state. Loading dots, where present,
 * replace the bar and its texts. While the splash manager owns the loading, SetLoadingProgress
 * leaves the bar alone.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

// The loading stage: a timed bar of its own, or the real start's progress.
public sealed partial class LudoMivelSplashAAASequence
{
    const float Patience = 12, UsualBarWidth = 432;

    static readonly Color TrackColor = new(0.14f, 0.08f, 0.28f), FillColor = new(1, 0.92f, 0.28f);

    /// <summary>Picked by progress.</summary>
    public List<string> LoadingMessages = [.. Enumerable.Repeat("LOADING COUNTRY SCENE", 4)];

    float loadingBarBaseWidth;
    int shownMessage;

    /// <summary>
    /// Runs at set-up and again as each sequence starts, so every step must bear repeating.
    /// </summary>
    void PrepareLoadingLayout()
    {
        LoadingBarFillImage ??= LoadingFill?.Node.Get<Picture>();
        if (LoadingDots is not null)
        {
            HideLoadingChrome();
            return;
        }
        if (LoadingBarBg is { } track)
        {
            track.Get<ClipShape>()?.Enabled = false;
            // A track drawn as a border takes the fill's sprite and a dark colour instead. After
            // that its sprite is the fill's.
            if (Mentions(track.Sprite?.Name ?? "", "border") && LoadingBarFillImage?.Sprite is { } plain)
                (track.Sprite, track.Mode, track.Color) = (plain, PictureMode.Sliced, TrackColor);
        }
        // The first box wider than 1 gives the width, since one that is not laid out yet may
        // report nothing useful. The glow's path is measured by it.
        loadingBarBaseWidth = new[] { LoadingBarBg?.Box, LoadingFill?.Parent, LoadingFill }
            .FirstOrDefault(box => box?.Width > 1)?.Width ?? UsualBarWidth;
        LoadingFill?.Pivot = Anchor.Left;
        LoadingFill?.Stretch();
        // The fill spans its parent and shows progress through Fill, not through its width.
        if (LoadingBarFillImage is { } fill)
            (fill.Enabled, fill.Mode, fill.Color) = (true, PictureMode.FilledAcross, FillColor);
        if (LoadingFillGlow is { } glow)
            (glow.AnchorMin, glow.AnchorMax, glow.Pivot) = (Anchor.Left, Anchor.Left, Anchor.Middle);
    }

    void HideLoadingChrome()
    {
        Box?[] chrome =
        [
            LoadingBarBg?.Box, LoadingFill, LoadingFillGlow, LoadingBarFillImage?.Box, LoadingText?.Box,
            LoadingPercentText?.Box, Part(Node, "LoadingStatusRow"),
        ];
        foreach (var box in chrome) box?.Node.Active = false;
    }

    IEnumerator RunLoadingToEnd()
    {
        // No message has this index, so the first Narrate always writes one.
        shownMessage = -1;
        for (float time = 0, shown = 0; !skipRequested;)
        {
            time += Step;
            var target = Ease.InOut(Clamp01(time / Math.Max(LoadingDuration, 0.1f)));
            // The bar follows the eased time but gains at most 1.6 a second. With a
            // LoadingDuration of 0.1 s it still takes about 0.63 s to fill, and the loop waits for
            // that.
            shown = Math.Min(target, shown + 1.6f * Step);
            SetLoadingProgress(shown);
            Narrate(shown);
            if (time >= LoadingDuration && shown >= LudoMivelAppStartupProgress.Whole) yield break;
            yield return null;
        }
    }

    IEnumerator SyncRealAppLoadingProgress()
    {
        // The manager may have come or gone since set-up.
        RefreshSplashManagerOwnership();
        shownMessage = -1;
        LoadingDots?.Play();
        for (var waited = 0f; !skipRequested;)
        {
            Narrate(LudoMivelAppStartupProgress.GetAggregateProgress());
            if (LudoMivelAppStartupProgress.IsStartupComplete) yield break;
            // Counts the frames' steps, so a start that never completes holds the splash for about
            // 12 s and no longer.
            if ((waited += Step) >= Patience)
            {
                Log.Warning($"[SplashAAA] SyncRealAppLoadingProgress timeout ({Patience}s) — releasing so "
                    + "SplashManager can fail-open Route");
                yield break;
            }
            yield return null;
        }
    }

    /// <summary>
    /// Also reached after a skip or a timeout, so the bar is set to full here and not left where
    /// the loop stopped. Under the real start the percent shows the true progress, which may be
    /// less than whole.
    /// </summary>
    void CompleteLoading()
    {
        SetLoadingProgress(1);
        if (LoadingDots is null)
        {
            LoadingText?.Text = "LOADING";
            // Without the real start there is no progress to tell, and the full bar would read "0%".
            if (splashManagerOwnsLoading)
                LoadingPercentText?.Text = Percent(LudoMivelAppStartupProgress.GetAggregateProgress());
        }
        PlayClip(LoadingCompleteSound, LoadingCompleteVolume);
        // Shimmer reads this and turns brighter.
        loadingComplete = true;
    }

    void SetLoadingProgress(float progress)
    {
        if (LoadingDots is not null || splashManagerOwnsLoading) return;
        LoadingBarFillImage?.Fill = progress;
        // The glow sits 18 behind the fill's edge: half of a 432 wide bar gives 216 - 18 = 198.
        // Near the start it is held at 0.
        LoadingFillGlow?.Position =
            LoadingFillGlow.Position with { X = Math.Max(0, progress * loadingBarBaseWidth - 18) };
        LoadingPercentText?.Text = Percent(progress);
    }

    void Narrate(float progress)
    {
        // With four messages, 0.6 gives index 2. A progress of 1 gives 4, which ShowMessage brings
        // down to the last one, 3. The text is written only when the index changes.
        var index = (int)(LoadingMessages.Count * progress);
        if (index != shownMessage) ShowMessage(shownMessage = index);
    }

    void ShowMessage(int index)
    {
        if (LoadingDots is null && LoadingMessages.Count > 0)
            LoadingText?.Text = LoadingMessages[Math.Min(index, LoadingMessages.Count - 1)];
    }
}
