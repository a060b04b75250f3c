using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>The web form to which older apps send a new player for name, phone number and referral code.</summary>
public sealed class ProfileSetupPage(Profiles profiles, HandOffs handOffs) : IArea
{
    const string PagePath = "/session.php";

    public void Map(Desk desk)
    {
        desk.Post("profile/create-web-handoff.php", ask => new
        {
            url = handOffs.Issue(ask, Sites.Local.profile, PagePath),
            expires_in_seconds = HandOffs.AddressSeconds,
        });
        handOffs.MapPage(desk, PagePath, visit => visit.Player.HasProfile ? Done(visit.Tongue) : Form(visit, ""),
            Submit);
    }

    static Reply Page(Tongue say, params Html[] body) =>
        WebPage.Of(say, say.Say("Set up your profile", "Créez votre profil"), Html.Join(body));

    static Reply Done(Tongue say) => Page(say,
        Pieces.Hero(say.Say("Your profile is ready", "Votre profil est prêt"), say.Say("Have fun!", "Bon jeu !")),
        Pieces.BackToApp(say, "ludomivel://profile-complete"));

    static Reply Form(Visit visit, string objection)
    {
        var (say, ask) = (visit.Tongue, visit.Ask);
        return Page(say,
            Pieces.Hero(say.Say("One last step", "Une dernière étape"),
                say.Say("Only your display name is needed.", "Seul votre nom affiché est nécessaire.")),
            Pieces.Alert(objection),
            Pieces.Form(
                Pieces.Field("display_name", say.Say("Display name", "Nom affiché"),
                    ask.TextOr("display_name", visit.Player.Name)),
                Pieces.Field("phone_number", say.Say("Phone number (optional)", "Téléphone (facultatif)"),
                    ask.Text("phone_number"), required: false),
                Pieces.Field("referral_code", say.Say("Referral code (optional)", "Code de parrainage (facultatif)"),
                    ask.Text("referral_code"), required: false),
                Pieces.Button(say.Say("Save profile", "Enregistrer le profil"), "save")));
    }

    Reply Submit(Visit visit)
    {
        if (visit.Player.HasProfile) return Done(visit.Tongue);
        visit.Ask.Player = visit.Player;
        try
        {
            profiles.Save(visit.Ask);
            return Done(visit.Tongue);
        }
        catch (Refusal refusal)
        {
            return Form(visit, visit.Tongue.Say(refusal.Message));
        }
    }
}
