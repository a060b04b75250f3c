namespace LudoMivel.Game;

/// <summary>The objects that are the pages of the support centre. One is up at a time.</summary>
public static class SupportPages
{
    public const string Overview = "SupportFunctionalSubPanel_Chat";
    public const string Form = "SupportFunctionalSubPanel_OpenTicket";
    public const string List = "SupportFunctionalSubPanel_TicketList";
    public const string Detail = "SupportTicketDetailSheet";
    public const string Faq = "SupportCenterV3FaqPanel";

    public static readonly string[] All = [Overview, Form, List, Detail, Faq];
}
