using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mail;

/// <summary>One letter in the mailbox.</summary>
public interface ILetterServiceItem
{
    string GetTitle();
    string GetDescription();
    List<IReward> GetRewards();
}
