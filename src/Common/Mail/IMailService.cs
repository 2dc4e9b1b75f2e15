using Brimvale.Common.Data;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mail;

/// <summary>The mailbox: rewards that would otherwise be lost, and the server's gifts. Its dates are the server's.</summary>
public interface IMailService : IRepositoryContainer
{
    event Action? OnMailCreated;
    event Action? OnMailDeleted;

    /// <summary>Raised after every change, also after the other two.</summary>
    event Action? OnMailUpdated;

    /// <summary>The live list, newest first.</summary>
    List<ILetterServiceItem> GetLetters();

    List<ILetterServiceItem> GetUnclaimedLetters();
    bool ShouldNotify();

    /// <summary>The letter keeps for a hundred days. Nothing happens if there is, or ever was, one with that guid.</summary>
    /// <param name="message">Stands in place of the template's text.</param>
    void CreateLetter(
        string guid, LetterTemplateWithParameters template, DateTime startDate, List<IReward>? rewards, string? message = null);

    /// <summary>A letter with the prizes that the player has left lying, but for those that another device has paid.</summary>
    void PostLeftPrizes(string guid, LetterTemplateWithParameters template, DateTime startDate, List<LeftPrize> prizes);

    /// <summary>The server may have sent something since the start of the game.</summary>
    void FetchGifts();

    void DeleteAllLetters();
    void DeleteLettersWithNothingToClaim();
    void ReadLetter(ILetterServiceItem letter);
    List<string> GetDeletedLetters();

    /// <summary>Marks the letter as claimed and hands over its rewards, which the caller grants.</summary>
    /// <param name="onFailure">The server has not given out the gift; the letter stays as it was, or goes if it never will.</param>
    void ClaimLetterRewards(ILetterServiceItem? letter, Action<List<IReward>> onSuccess, Action? onFailure = null);

    /// <summary>Completes with what could be had, for the caller to grant; a gift that could not stays unclaimed.</summary>
    Task<List<IReward>> ClaimAllLettersRewardsAsync();
}

/// <param name="Id">As the server knows it: the one that its ordinary claim asks for.</param>
public sealed record LeftPrize(string Id, List<IReward> Rewards);

/// <summary>The kinds of letter that features send.</summary>
public interface ILetterTemplateProvider
{
    LetterTemplateWithParameters GetTrophyPassSeasonEndTemplate(int seasonNumber);
    LetterTemplateWithParameters GetBattleRushEndTemplate();
    LetterTemplateWithParameters GetSpecialDaysEventEndTemplate();
    LetterTemplateWithParameters GetGuildQuestsEndedTemplate();
    LetterTemplateWithParameters GetGuildRaidEndedTemplate();
    LetterTemplateWithParameters GetGuildRaidFightRefusedTemplate();
}
