using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Interface;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Mail;

public sealed class LetterServiceItem(LetterInfo letter, LetterTemplate? template, MailRepository repository, IDateTimeService time,
    ILocalizationService texts, IGiftService gifts, AskedGifts asked, SharedRewards shared, ILog log) : ILetterServiceItem
{
    bool _isBeingClaimed;
    bool? _isOurs;

    public event Action? OnStatusChanged;

    /// <summary>A reload brings new records; an open panel keeps this item, and must not claim on the old one.</summary>
    internal LetterInfo Info
    {
        get => letter;
        set => letter = value;
    }

    /// <summary>The server may have noted the claim and no longer list the gift, though its yes has not arrived.</summary>
    internal bool AwaitsAnswer => letter.Status != LetterStatus.Claimed && asked.Contains(letter.GUID);

    public bool IsValid() => !time.ServerTimeAvailable || letter.ExpirationDate >= time.ServerNow;
    public string GetGUID() => letter.GUID;
    public string GetTitle() => Translate(template?.Title, letter.LetterTemplateWithParameters.TitleParameters);
    public DateTime GetStartDate() => letter.StartDate;
    public DateTime GetExpirationDate() => letter.ExpirationDate;
    public List<IReward>? GetRewards() => letter.Rewards?.OfType<IReward>().ToList();
    public LetterStatus GetStatus() => letter.Status;
    public bool ShouldNotify() => CanBeClaimed() || letter.Status == LetterStatus.Unread;
    public void Read() => Advance(LetterStatus.Read);

    // Another device may have claimed and deleted it while a panel here still shows it.
    public bool CanBeClaimed() =>
        letter.Status != LetterStatus.Claimed && letter.Rewards != null && !repository.GetDeletedLetters().Contains(letter.GUID);

    public string GetDescription() => string.IsNullOrEmpty(letter.Message)
        ? Translate(template?.Description, letter.LetterTemplateWithParameters.DescriptionParameters)
        : Text.Escape(texts.GetTranslation(new StringWithTranslation(letter.Message, "")) is { Length: > 0 } known ? known
            : letter.Message);

    public void Claim(Action<List<IRewardInfo>> onSuccess, Action? onFailure = null) => Claim((List<IReward> rewards) =>
        onSuccess([.. rewards.SelectMany(reward => reward.Claim(EAnalyticsPlacementType.mail, EAnalyticsRewardSourceType.gameplay))]),
        onFailure);

    public void Claim(Action<List<IReward>> onSuccess, Action? onFailure = null) => ClaimUnpaid(rewards =>
    {
        asked.Remove(letter.GUID);
        onSuccess(rewards);
    }, onFailure);

    /// <summary>For whoever pays later: a gift comes again at the next start until it is removed from <see cref="AskedGifts"/>.</summary>
    internal void ClaimUnpaid(Action<List<IReward>> onSuccess, Action? onFailure)
    {
        if (!CanBeClaimed() || _isBeingClaimed) onFailure?.Invoke();
        else if (!letter.IsGift) ClaimSaved().LogFailure();
        else
        {
            _isBeingClaimed = true;
            asked.Add(letter, () => gifts.ClaimGifts([letter.GUID], Succeed, Fail, displayErrors: true));
        }

        async Task ClaimSaved()
        {
            _isBeingClaimed = true;
            await AskWhetherOurs();
            if (_isOurs == true) Succeed();
            else
            {
                _isBeingClaimed = false;
                Advance(LetterStatus.Claimed);
                onFailure?.Invoke();
            }
        }

        void Succeed()
        {
            _isBeingClaimed = false;
            Advance(LetterStatus.Claimed);
            onSuccess(GetRewards()!);
        }

        void Fail()
        {
            _isBeingClaimed = false;
            if (gifts.WasRefused(letter.GUID)) asked.Remove(letter.GUID);
            log.Warning("[LetterServiceItem] Claim Failure!");
            onFailure?.Invoke();
        }
    }

    /// <summary>Each device has its copy of a saved letter, and only one may pay it. Gifts are claimed from the server anyway.</summary>
    internal async Task AskWhetherOurs()
    {
        if (!letter.IsGift) _isOurs ??= await shared.Take($"letter-{letter.GUID}");
    }

    // Never back: a claimed letter that was merely read again would pay twice.
    void Advance(LetterStatus status)
    {
        if (status <= letter.Status) return;
        letter.Status = status;
        repository.Save();
        OnStatusChanged?.Invoke();
    }

    string Translate(StringWithTranslation? text, string[] parameters) => text == null ? "" : texts.GetTranslation(text, [.. parameters]);
}
