namespace LudoMivel.Game;

/// <summary>On the root of an activity page: what its layout cannot read from the page. Asked in every frame.</summary>
public interface IActivityContent
{
    /// <summary>History: the status of the record that is open.</summary>
    string? DetailStatus => null;

    /// <summary>Notifications: the two figures of the summary; none while they are not known.</summary>
    (int Today, int Unread)? Counts => null;

    /// <summary>Notifications: the one in the detail sheet.</summary>
    ActivityNotice? OpenNotice => null;

    ActivityNotice? NoticeOf(string rowName) => null;

    /// <summary>History: what a row is about. Without it, the words of the row decide.</summary>
    ActivityPrototypeIcon.Kind? IconOf(Node row) => null;
}
