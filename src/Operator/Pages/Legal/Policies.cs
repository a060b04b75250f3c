namespace LudoMivel.Operator;

/// <summary>Terms and policies. They say only what the operator really does.</summary>
static class Policies
{
    public static LegalTopic[] In(Tongue t) =>
    [
        new("terms", t.Say("Terms of Use", "Conditions d'utilisation"),
            t.Say("Terms for using LudoMivel", "Ce qui s'applique quand vous jouez"), t.Write($"""
            <h2>Your account</h2>
            <p>You must be <b>18 or older</b> to play for money. An account belongs to one person: do not share it,
            and do not open a second one.</p>
            <h2>Matches for money</h2>
            <ul><li>The entry fee leaves your wallet when you join a search.
            <li>LudoMivel keeps {Template.PlatformFeePercent}% of the entries. The rest is the prize.
            <li>{Game.MatchRuleTexts.House}
            <li>You can lose your entry fee. Play only with money that you can spare.</ul>
            <h2>Contests</h2>
            <p>These programs take part in every contest too, and stand on its leaderboard. They play their runs by the
            same rules, and what they win stays with the house.</p>
            <h2>Results</h2>
            <p>The moves recorded by the operator decide a match. <a href="?page=fair-play-refunds">Fair Play &amp;
            Refunds</a> says when an entry comes back.</p>
            """, $"""
            <h2>Votre compte</h2>
            <p>Il faut avoir <b>18 ans ou plus</b> pour jouer de l'argent. Un compte est personnel : ne le partagez pas
            et n'en ouvrez pas un second.</p>
            <h2>Matchs en argent</h2>
            <ul><li>La mise quitte votre portefeuille dès que vous lancez une recherche.
            <li>LudoMivel garde {Template.PlatformFeePercent} % des mises. Le reste forme le gain.
            <li>{t.Say(Game.MatchRuleTexts.House)}
            <li>Vous pouvez perdre votre mise. Ne jouez que l'argent dont vous pouvez vous passer.</ul>
            <h2>Concours</h2>
            <p>Ces programmes participent aussi à chaque concours et figurent au classement. Ils jouent leurs parties
            selon les mêmes règles, et leurs gains restent à la maison.</p>
            <h2>Résultats</h2>
            <p>Les coups enregistrés par l'opérateur décident du match. La page <a href="?page=fair-play-refunds">
            Fair-play et remboursements</a> indique quand une mise est rendue.</p>
            """)),

        new("privacy", t.Say("Privacy Policy", "Politique de confidentialité"),
            t.Say("How your information is handled", "Ce que deviennent vos informations"), t.Write($"""
            <h2>What is kept</h2>
            <ul><li>Your profile, such as your name, country and picture.
            <li>The devices on which you are signed in.
            <li>Your matches with their moves, and every booking of your wallet.
            <li>Your limits and breaks, your support tickets, and the browsers that you have linked.</ul>
            <p>You can <a href="?page=account-data">delete your account</a> in the app.</p>
            <h2>Who sees it</h2>
            <p>Other players see your name, country, picture and score. The local operator keeps everything on this
            computer and sends it nowhere.</p>
            <h2>Cookies</h2>
            <p>A page that the app opens for you sets one cookie, to know you during that visit. So does the
            page that links a browser. Nothing tracks you.</p>
            """, $"""
            <h2>Ce qui est conservé</h2>
            <ul><li>Votre profil, dont votre nom, votre pays et votre image.
            <li>Les appareils sur lesquels votre session est ouverte.
            <li>Vos matchs avec leurs coups, et chaque opération de votre portefeuille.
            <li>Vos limites et vos pauses, vos tickets d'assistance et les navigateurs que vous avez liés.</ul>
            <p>Vous pouvez <a href="?page=account-data">supprimer votre compte</a> dans l'application.</p>
            <h2>Qui peut le voir</h2>
            <p>Les autres joueurs voient votre nom, votre pays, votre image et votre score. L'opérateur local garde tout
            sur cet ordinateur et ne transmet rien.</p>
            <h2>Cookies</h2>
            <p>Une page ouverte par l'application dépose un seul cookie, pour vous reconnaître pendant la visite. La
            page qui lie un navigateur aussi. Rien ne vous suit à la trace.</p>
            """)),

        new("responsible-play", t.Say("Responsible Play", "Jeu responsable"),
            t.Say("Keep it a game", "Pour que cela reste un jeu"), t.Write($"""
            <p>Ludo is played with a die. Skill helps, but nobody wins every time, and playing is no way to earn a
            living.</p>
            <ul><li>Decide what you will spend before you begin.
            <li>Never play to win back a loss, and never borrow to play.
            <li>Take breaks. Practice is always free.</ul>
            <h2>Limits</h2>
            <p>Under Settings, More, Responsible Play you can limit your deposits and your paid play for a day, a week
            and a month. Days are counted in UTC, and a week begins on Monday. A payment that would pass a limit is
            refused. An entry that comes back no longer counts.</p>
            <h2>Cool-off and self-exclusion</h2>
            <p>During either you can make no deposit and enter no paid match or contest. Neither can be ended early.
            Withdrawals and practice stay open.</p>
            <p>If playing worries you or those close to you, stop, and talk to somebody you trust.</p>
            """, $"""
            <p>Le Ludo se joue avec un dé. L'adresse compte, mais personne ne gagne à tous les coups, et le jeu n'est
            pas un gagne-pain.</p>
            <ul><li>Fixez votre budget avant de commencer.
            <li>Ne jouez jamais pour vous refaire et n'empruntez jamais pour jouer.
            <li>Faites des pauses. L'entraînement est toujours gratuit.</ul>
            <h2>Limites</h2>
            <p>Dans Paramètres, Plus, Jeu responsable, vous pouvez limiter vos dépôts et vos mises par jour, par semaine
            et par mois. Les jours sont comptés en UTC et la semaine commence le lundi. Un paiement qui dépasserait une
            limite est refusé. Une mise rendue ne compte plus.</p>
            <h2>Pause et auto-exclusion</h2>
            <p>Pendant l'une ou l'autre, aucun dépôt, match ou concours payant n'est possible. Elles ne peuvent pas être
            écourtées. Les retraits et l'entraînement restent ouverts.</p>
            <p>Si le jeu vous inquiète, vous ou vos proches, arrêtez et parlez-en à une personne de confiance.</p>
            """)),

        new("fair-play-refunds", t.Say("Fair Play & Refunds", "Fair-play et remboursements"),
            t.Say("Integrity, disputes and refunds", "Intégrité, litiges et remboursements"), t.Write($"""
            <h2>Your entry comes back when</h2>
            <ul><li>no opponent is found, or you cancel the search in time;
            <li>a match does not begin because a player never arrives;
            <li>too few players have made a move for a result;
            <li>nobody comes back to finish a match.</ul>
            <h2>It does not when</h2>
            <ul><li>you leave a match that is under way;
            <li>you are out after {Game.LudoMatchState.DISCONNECT_ON_SKIP_COUNT} missed turns.</ul>
            <p>A lost connection is not a lost match: open the app again and it takes you back to the board. A contest
            run waits for a minute. After that it has ended, and counts with your confirmed moves.</p>
            """, $"""
            <h2>Votre mise est rendue si</h2>
            <ul><li>aucun adversaire n'est trouvé, ou vous annulez la recherche à temps ;
            <li>le match ne commence pas parce qu'un joueur ne se présente pas ;
            <li>trop peu de joueurs ont joué un coup pour établir un résultat ;
            <li>personne ne revient terminer le match.</ul>
            <h2>Elle ne l'est pas si</h2>
            <ul><li>vous quittez un match en cours ;
            <li>vous manquez {Game.LudoMatchState.DISCONNECT_ON_SKIP_COUNT} tours, ce qui vous élimine.</ul>
            <p>Une connexion perdue n'est pas un match perdu : rouvrez l'application, elle vous ramène au plateau. Une
            partie de concours vous attend une minute. Ensuite elle est terminée, avec vos coups confirmés.</p>
            """)),

        new("account-data", t.Say("Account & Data", "Compte et données"),
            t.Say("Privacy choices and account controls", "Vos choix et la gestion du compte"), t.Write($"""
            <p>You stay signed in until you sign out, or until the app has not been used for {Sessions.Life.Days} days.
            Signing out removes your sign-in and your profile from the device.</p>
            <p>Bookings are never changed or removed, so that every balance can be explained. The
            <a href="?page=privacy">Privacy Policy</a> lists what else is kept.</p>
            <h2>Deleting your account</h2>
            <p>Choose Settings, More, Delete account. This is refused while your wallet holds winnings that can be
            withdrawn, and while a match, a contest run, a deposit or a withdrawal is open. A cool-off, a self-exclusion
            and your limits go on: they stay with your device, and hold for a new account on it.</p>
            <p>Money that you paid in and have not played goes back the way it came, and with it winnings too small to
            withdraw, up to the sum of your deposits. Entries are paid from your deposits before any gift. Coins and the
            rest of your balance are lost, and the welcome gift comes once for a device.</p>
            <p>Deleting takes effect at once and cannot be undone. It ends all sessions and removes your name, e-mail
            address, phone number, pictures, devices, browsers and tickets. Bookings and matches stay, under a
            number.</p>
            """, $"""
            <p>Votre session reste ouverte jusqu'à votre déconnexion, ou après {Sessions.Life.Days} jours sans utiliser
            l'application. La déconnexion efface de l'appareil votre session et votre profil.</p>
            <p>Les opérations ne sont jamais modifiées ni effacées, afin que chaque solde puisse être justifié. La
            <a href="?page=privacy">politique de confidentialité</a> précise ce qui est conservé par ailleurs.</p>
            <h2>Supprimer votre compte</h2>
            <p>Choisissez Paramètres, Plus, Supprimer le compte. C'est refusé tant que votre portefeuille contient des
            gains que vous pouvez retirer, et tant qu'un match, une manche de concours, un dépôt ou un retrait est en
            cours. Une pause, une auto-exclusion et vos limites continuent : elles restent liées à votre appareil et y
            valent pour un nouveau compte.</p>
            <p>L'argent déposé que vous n'avez pas joué vous est rendu par le même moyen, avec les gains trop petits
            pour être retirés, dans la limite du total de vos dépôts. Les mises sont prises sur vos dépôts avant les
            cadeaux. Les pièces et le reste du solde sont perdus, et le cadeau de bienvenue n'est offert qu'une fois par
            appareil.</p>
            <p>La suppression est immédiate et définitive. Elle ferme toutes vos sessions et efface vos nom, adresse
            e-mail, numéro de téléphone, images, appareils, navigateurs et tickets. Les opérations et les
            matchs sont conservés, sous un numéro.</p>
            """)),

        new("eligibility", t.Say("Eligibility & disputes", "Admissibilité et litiges"),
            t.Say("Who may play, and where to ask", "Qui peut jouer, et à qui s'adresser"), t.Write($"""
            <p>Matches for money are for adults, in places where the law allows them. Your country decides the currency
            of your wallet. Practice is open to everybody.</p>
            <p>If you doubt a result, note the match number on its receipt in your history and tell support. Every roll
            and move of a paid match is on record.</p>
            """, $"""
            <p>Les matchs en argent sont réservés aux adultes, là où la loi les autorise. Votre pays détermine la devise
            de votre portefeuille. L'entraînement est ouvert à tous.</p>
            <p>Si vous contestez un résultat, notez le numéro du match sur son reçu, dans l'historique, et écrivez à
            l'assistance. Chaque lancer et chaque coup d'un match payant est enregistré.</p>
            """)),
    ];
}
