/*
 * Animates the rewards centre: a staggered entrance at each enabling, a slow pulse of the claim
 * button while a reward is ready, and a burst of sparks after a claim. The V3 controller calls
 * SetClaimReady and PlayClaimSuccess. Pulse and burst both write the button's scale, so claimReady
 * and burst settle which of them may do so.
 */
namespace LudoMivel.Game;

/// <summary>The rewards centre's entrance, the pulse of a claim that is ready, and the burst when it is made.</summary>
[Single]
public sealed class LudoMivelAAARewardsCenterPanelMotion : Component
{
    const int Sparks = 12;

    static readonly string[] EntranceNames = ["Hero", "WeeklyProgressCard", "LaunchSection", "Note"];

    Entrance entrance = null!;
    Node? claimButton, burst;
    bool claimReady;

    public void PlayEntrance()
    {
        entrance.Take(
            EntranceNames.Select(name => Node.FindBelow(LudoMivelAAARewardsCenterV3Controller.Prefix + name)?.Box));
        entrance.Play(new(Vector2.Zero, 0.975f, Seconds: 0.2f, Stagger: 0.235f, Ease.Out));
    }

    public void SetClaimReady(bool ready)
    {
        claimReady = ready;
        // While a burst runs its tween is moving the scale, so the reset is left out; the tween
        // itself ends at 1.
        if (!ready && burst == null) claimButton?.Box.Scale = Vector2.One;
    }

    public void PlayClaimSuccess()
    {
        if (!IsActiveAndEnabled || claimButton is null) return;
        // A second success replaces a burst that is still running.
        burst.OrNull()?.Destroy();
        (claimReady, burst) = (false, claimButton.Filled("RewardsClaimBurst"));
        Run(Celebrate(claimButton.Box, burst));
    }

    protected override void OnWake() =>
        (entrance, claimButton) = (new(this), Node.FindBelow("RewardsCenterClaimButton"));

    protected override void OnEnable() => PlayEntrance();

    protected override void OnDisable()
    {
        entrance.Take([]);
        burst.OrNull()?.Destroy();
        claimButton?.Box.Scale = Vector2.One;
    }

    protected override void OnUpdate()
    {
        // The sine plus 1 runs from 0 to 2, so the scale swings between 1 and 1.025 about every
        // 1.75 seconds and never shrinks the button.
        if (claimReady && Node.IsShown)
            claimButton?.Box.Scale = new(1 + 0.0125f * (MathF.Sin(3.6f * (float)App.Clock.UnscaledTime) + 1));
    }

    static IEnumerator Celebrate(Box button, Node burst)
    {
        var fade = burst.Add<FadeGroup>();
        for (var i = 0; i < Sparks; i++) burst.Centred($"RewardsClaimBurst_{i}", 7, 7).Tint(new(1, 0.84f, 0.16f));
        yield return UIEase.Tween(fade, 0.58f, time =>
        {
            // Rises to 1.09 at 0.35 of the time and falls back to 1 at the end; both branches give
            // 1.09 where they meet.
            button.Scale = new(1 + 0.09f * (time < 0.35f ? time / 0.35f : (1 - time) / 0.65f));
            fade.Alpha = 1 - time;
            foreach (var (i, spark) in burst.Children.Index())
            {
                // Twelve sparks stand 30 degrees apart. Spark 3 points along 90 degrees and ends
                // at about (0, 92), while its scale falls from 1.2 to 0.35.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sparks);
                (spark.Box.Position, spark.Box.Scale) = (new Vector2(cos, sin) * 92 * time, new(1.2f - 0.85f * time));
            }
        }, Ease.Evenly);
        burst.OrNull()?.Destroy();
    }
}
