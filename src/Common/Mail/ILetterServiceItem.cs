using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mail;

public enum LetterStatus { Unread, Read, Claimed }

/// <summary>One letter in the mailbox.</summary>
public interface ILetterServiceItem
{
    event Action? OnStatusChanged;

    /// <summary>It has not expired. Without the server's time none does.</summary>
    bool IsValid();

    string GetGUID();
    string GetTitle();

    /// <summary>Ready for a rich text: a sender's message is translated if it is a key, and escaped.</summary>
    string GetDescription();

    DateTime GetStartDate();
    DateTime GetExpirationDate();

    /// <summary>Null for a letter that is only to be read.</summary>
    List<IReward>? GetRewards();

    LetterStatus GetStatus();
    bool CanBeClaimed();
    bool ShouldNotify();
    void Read();

    /// <summary>Claims and grants. It fails for a letter that cannot be claimed, or whose claim is under way.</summary>
    void Claim(Action<List<IRewardInfo>> onSuccess, Action? onFailure = null);

    /// <summary>Claims, and leaves the granting to the caller.</summary>
    void Claim(Action<List<IReward>> onSuccess, Action? onFailure = null);
}
