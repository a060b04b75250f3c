namespace LudoMivel.Game;

/// <summary>Three slides of text that take turns in a lobby without a hero slider, as in "Legacy.Home.Promo".</summary>
sealed class PromoCard(LudoMivelAAAHomeController home)
{
    static readonly string[] Texts =
        ["PromoKickerText", "PromoTitleText", "PromoSubtitleText", "PromoActionButtonText", "PromoIconText"];

    /// <summary>What a touch holds still; the buttons of the hero lead on by themselves.</summary>
    static readonly string[] Held = ["PromoSlider", "HeroSlider", HeroActions.Primary, HeroActions.Secondary];

    static readonly string[][] Slides =
    [
        ["TODAY", "Daily Reward", "Claim your streak bonus before midnight.", "Claim Now", "GIFT"],
        ["BOOST", "Special Offers", "Deposit bonuses and coin packs are waiting.", "View Offers", "DEAL"],
        ["EARN", "Refer & Earn", "Share your code and earn rewards.", "Share Code", "EARN"],
    ];

    readonly Action[] actions = [home.OpenDailyReward, home.OpenMivelShopOffers, home.OpenReferral];

    int index;
    double pausedUntil;
    Routine? loop;

    IHeroSlider? Hero => home.Node.GetBelow<IHeroSlider>(inactive: true);

    public void Start()
    {
        foreach (var name in Held) RegisterPromoPauseTarget(home.Objects.Find(name), openOnClick: false);
        RegisterPromoPauseTarget(home.Objects.Find("PromoActionButton"), openOnClick: true);
        if (Hero is null && home.Objects.Find("PromoTitleText") is not null) loop = home.Run(PromoLoop());
    }

    public void Stop() => loop?.Stop();

    public void Resume()
    {
        if (loop is not null && Hero is null) loop = home.Run(PromoLoop());
    }

    public void Pause()
    {
        Hero?.PauseForSeconds(home.promoTouchPauseSeconds);
        pausedUntil = App.Clock.RealTime + home.promoTouchPauseSeconds;
    }

    public void OpenAction()
    {
        Pause();
        if (Hero is { } hero) hero.TriggerCurrentAction();
        else actions[index]();
    }

    void RegisterPromoPauseTarget(Node? target, bool openOnClick)
    {
        if (target is null) return;
        target.Get<Picture>()?.TakesHits = true;
        var pause = target.GetOrAdd<LudoMivelAAAHomePromoTouchPause>();
        (pause.Controller, pause.OpenPromoOnClick) = (home, openOnClick);
    }

    IEnumerator PromoLoop()
    {
        for (; ; index = (index + 1) % Slides.Length)
        {
            foreach (var (name, text) in Texts.Zip(Slides[index])) home.Objects.Write(name, text);
            for (var counted = 0d; counted < home.promoSeconds;)
            {
                var before = App.Clock.RealTime;
                yield return null;
                if (App.Clock.RealTime >= pausedUntil) counted += App.Clock.RealTime - before;
            }
        }
    }
}
