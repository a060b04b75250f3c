/*
 * Lists, as plain data, what a player may do on the account pages while an answer is still on its
 * way. In each row Taps leads up to the request named in Held, Meanwhile is done during the wait,
 * and Sees and Lacks say what the page must and must not show. Next and NextSees carry on from
 * there. Steps are parted by " > ", and name=text types into a field.
 */
namespace LudoMivel.Game.Tests;

/// <summary>What is written, saved and asked for on the pages of the account.</summary>
static class LateAccount
{
    const string Subject = "SupportOpenTicketSubjectInput", Message = "SupportOpenTicketMessageInput";
    const string Daily = LudoMivelAAASettingsResponsiblePlayController.Prefix + "DepositDailyInput";
    const string Delete = "SettingsDeleteAccountButton";

    /// <summary>
    /// Ends with the submit step, so the ticket request is under way when the rows that use this go
    /// on to their Meanwhile.
    /// </summary>
    const string Send = $"ReferenceMenu > HomeDrawerSupportButton > SupportOpenTicketAction > {Subject}=First"
        + $" > {Message}=About the first thing > Submit ticket";

    /// <summary>
    /// A late answer must not disturb what the player has turned to since: a second draft stays,
    /// and a deletion that was left brings up no ConfirmInput until it is asked for again.
    /// </summary>
    public static readonly LateAnswer[] Rows =
    [
        new("Play limits, typed while they load")
        {
            // The typed 135 must outlast the late answer, then be saved and read back when the
            // page is next opened.
            Taps = "ReferenceNavMivel > SettingsResponsiblePlayRow > Back > SettingsResponsiblePlayRow",
            Held = "responsible-play/get-status", Meanwhile = $"Play limits > {Daily}=135", Sees = "135",
            Next = "Save limits > Back > Back > SettingsResponsiblePlayRow > Play limits", NextSees = "135",
        },
        new("Ticket, a second one begun")
        {
            Taps = Send,
            Held = "create-ticket", Meanwhile = $"Back > SupportOpenTicketAction > {Subject}=Second", Sees = "Second",
            // The first leaves the field.
            Next = "Back > Back > SupportViewTicketsAction", NextSees = "First",
        },
        new("Ticket, its form left")
        {
            Taps = Send,
            Held = "create-ticket", Meanwhile = "Back", Sees = "SupportAssistantButton",
            Next = "SupportOpenTicketAction", NextSees = "In a few words",
        },
        new("Profile, its form opened again")
        {
            Taps = "ReferenceProfile > ProfileV3EditButton > ProfileV3DisplayNameInput=Binta > ProfileV3EditSaveButton",
            Held = "auth/profile/", Meanwhile = "Back > ProfileV3EditButton > ProfileV3BioInput=Still writing",
            Sees = "Still writing", Next = "ProfileV3EditSaveButton", NextSees = "ProfileV3EditButton",
        },
        new("Account deletion, left")
        {
            Taps = $"ReferenceNavMivel > {Delete} > ConfirmToggleRow > PrimaryButton", Held = "request-delete-account",
            Meanwhile = "Back", Sees = Delete, Lacks = "ConfirmInput",
        },
        new("Account deletion, left and begun again")
        {
            Taps = $"ReferenceNavMivel > {Delete} > ConfirmToggleRow > PrimaryButton", Held = "request-delete-account",
            Meanwhile = $"Back > {Delete}", Sees = "ConfirmToggleRow", Lacks = "ConfirmInput",
            Next = "ConfirmToggleRow > PrimaryButton", NextSees = "ConfirmInput",
        },
    ];
}
