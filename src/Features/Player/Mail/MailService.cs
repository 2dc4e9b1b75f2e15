/*
 * Keeps the mailbox: a list of the letters that are valid now, fed by the saved letters, the
 * server's gifts, gifts already asked for and prizes left over. New letters pass through TryAdd,
 * which lets the repository reject known guids, and then through Show, which sorts them in. Each
 * second, and whenever the list is requested, expired letters are taken out. Claims run through
 * the letter items and report back by callback. The interface follows it all through the three
 * events.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Mail;

public sealed class MailService : IMailService, IDisposable
{
    const int DEFAULT_EXPIRATION_TIME = 100;

    /// <summary>
    /// Sorted newest first, and only Show inserts. A saved letter can be missing here, because one
    /// that expired with unclaimed rewards stays in the repository unseen.
    /// </summary>
    readonly List<ILetterServiceItem> _serviceItems = [];
    readonly MailConfig _config;
    readonly MailRepository _repository;
    readonly IDateTimeService _time;
    readonly ILocalizationService _texts;
    readonly ILog _log;
    readonly IGiftService _gifts;
    readonly IGiftRewards _giftRewards;
    readonly AskedGifts _askedGifts;
    readonly LeftPrizes _leftPrizes;
    readonly BackendServer _server;
    readonly SharedRewards _shared;
    /// <summary>
    /// Set when a gift refresh failed, so that the next sign-in tries again.
    /// </summary>
    bool _lacksGifts;

    public MailService(MailConfig config, MailRepository repository, IDateTimeService time, ILocalizationService texts, ILog log,
        IGiftService gifts, IGiftRewards giftRewards, AskedGifts askedGifts, LeftPrizes leftPrizes, BackendServer server,
        SharedRewards shared)
    {
        (_config, _repository, _time, _texts, _log, _gifts, _giftRewards) = (config, repository, time, texts, log, gifts, giftRewards);
        (_askedGifts, _leftPrizes, _server, _shared) = (askedGifts, leftPrizes, server, shared);
        server.OnUserAuthenticated += OnSignedIn;
        repository.WhenLoaded(OnRepositoryLoaded);
        askedGifts.WhenLoaded(OnAskedGiftsLoaded);
        // Asking needs both the repository and the left prizes. Each of them calls
        // AskForLeftPrizes when loaded, and the call of whichever comes last gets through.
        leftPrizes.WhenLoaded(AskForLeftPrizes);
        time.OnSecondTick += OnSecondTick;
        time.OnServerDateChanged += ShowWhatIsValidAgain;
    }

    public event Action? OnMailCreated;
    public event Action? OnMailDeleted;
    public event Action? OnMailUpdated;

    public bool IsLoaded() => _repository.IsLoaded() && _leftPrizes.IsLoaded();
    public bool ShouldNotify() => _serviceItems.Exists(letter => letter.ShouldNotify());
    public List<string> GetDeletedLetters() => _repository.GetDeletedLetters();
    public List<ILetterServiceItem> GetUnclaimedLetters() => GetLetters().FindAll(letter => letter.CanBeClaimed());

    public void Dispose()
    {
        _time.OnSecondTick -= OnSecondTick;
        _time.OnServerDateChanged -= ShowWhatIsValidAgain;
        _server.OnUserAuthenticated -= OnSignedIn;
    }

    /// <summary>
    /// Returns the list itself, not a copy, so a caller who keeps it sees later changes. No event
    /// is raised for letters that expire here.
    /// </summary>
    public List<ILetterServiceItem> GetLetters()
    {
        RemoveExpiredLetters();
        return _serviceItems;
    }

    public void CreateLetter(
        string guid, LetterTemplateWithParameters template, DateTime startDate, List<IReward>? rewards, string? message = null) =>
        TryAdd(NewLetter(guid, template, startDate, rewards, message));

    public void PostLeftPrizes(string guid, LetterTemplateWithParameters template, DateTime startDate, List<LeftPrize> prizes) =>
        _leftPrizes.Ask(new()
        {
            Letter = NewLetter(guid, template, startDate, rewards: null, message: null),
            Prizes = prizes.ConvertAll(prize => new PrizeInDoubt { Id = prize.Id, Rewards = [.. prize.Rewards] }),
        }, Post);

    /// <summary>
    /// Does nothing before loading is done, as the deleted guids are needed to keep out gifts that
    /// were thrown away. Loading itself ends with a refresh.
    /// </summary>
    public void FetchGifts()
    {
        if (IsLoaded()) RefreshGifts();
    }

    /// <summary>
    /// The repository remembers each guid as deleted, so a gift that the server still lists does
    /// not return either. Letters that are saved but hidden are not touched.
    /// </summary>
    public void DeleteAllLetters()
    {
        foreach (var letter in _serviceItems) _repository.RemoveLetter(letter.GetGUID());
        _serviceItems.Clear();
        AnnounceDeletion();
    }

    public void DeleteLettersWithNothingToClaim()
    {
        var settled = _serviceItems.FindAll(letter => !letter.CanBeClaimed());
        foreach (var letter in settled) _repository.RemoveLetter(letter.GetGUID());
        if (_serviceItems.RemoveAll(settled.Contains) > 0) AnnounceDeletion();
    }

    public void ReadLetter(ILetterServiceItem letter)
    {
        letter.Read();
        OnMailUpdated?.Invoke();
    }

    /// <summary>
    /// A letter that is null or has nothing to claim counts as a success with no rewards; onFailure
    /// is not called for it.
    /// </summary>
    public void ClaimLetterRewards(ILetterServiceItem? letter, Action<List<IReward>> onSuccess, Action? onFailure = null)
    {
        if (letter?.CanBeClaimed() != true)
        {
            onSuccess([]);
            return;
        }
        letter.Claim((List<IReward> rewards) =>
        {
            onSuccess(rewards);
            OnMailUpdated?.Invoke();
        }, () => OnClaimFailed(letter, onFailure));
    }

    public async Task<List<IReward>> ClaimAllLettersRewardsAsync()
    {
        var letters = GetUnclaimedLetters().ConvertAll(letter => (LetterServiceItem)letter);

        // The gifts first: a saved letter that was marked while the server is still asked would be lost if the game closed then.
        var giftClaims = letters.Where(IsGift).ToDictionary(letter => letter, ClaimUnpaidAsync);
        await Task.WhenAll([.. giftClaims.Values, .. letters.ConvertAll(letter => letter.AskWhetherOurs())]);
        // Gifts reuse their finished task, and only the saved letters are claimed here. The order
        // of the letters is kept: with gift A, saved B and gift C, the rewards come as A, B, C
        // although B was claimed last.
        var claims = await Task.WhenAll(letters.ConvertAll(letter => giftClaims.GetValueOrDefault(letter) ?? ClaimUnpaidAsync(letter)));
        // A gift still without an answer stays among the asked ones, so that OnAskedGiftsLoaded
        // can show it again.
        foreach (var gift in giftClaims.Keys.Where(gift => !gift.AwaitsAnswer)) _askedGifts.Remove(gift.GetGUID());
        return [.. claims.SelectMany(rewards => rewards)];
    }

    /// <summary>
    /// The letter expires 100 days after its start date, not after its arrival: a gift sent 30 days
    /// ago has 70 left. The rewards are copied, so later changes to the caller's list do not reach
    /// the letter.
    /// </summary>
    static LetterInfo NewLetter(
        string guid, LetterTemplateWithParameters template, DateTime startDate, List<IReward>? rewards, string? message) => new()
        {
            GUID = guid,
            LetterTemplateWithParameters = template,
            Message = message,
            StartDate = startDate,
            ExpirationDate = startDate.AddDays(DEFAULT_EXPIRATION_TIME),
            Rewards = rewards == null ? null : [.. rewards],
        };

    static bool IsGift(ILetterServiceItem letter) => letter is LetterServiceItem { Info.IsGift: true };

    /// <summary>
    /// Turns the two callbacks into a task. A failure gives an empty list instead of an exception,
    /// so one failed letter does not cost the caller the rewards of the others.
    /// </summary>
    Task<List<IReward>> ClaimUnpaidAsync(LetterServiceItem letter)
    {
        var claim = new TaskCompletionSource<List<IReward>>();
        letter.ClaimUnpaid(rewards =>
        {
            claim.SetResult(rewards);
            OnMailUpdated?.Invoke();
        }, () => OnClaimFailed(letter, () => claim.SetResult([])));
        return claim.Task;
    }

    /// <summary>
    /// A letter paid elsewhere leaves the list; any other stays and can be tried again. onFailure
    /// must come last, because MailNotices picks its message by whether the letter is still in the
    /// list.
    /// </summary>
    void OnClaimFailed(ILetterServiceItem letter, Action? onFailure)
    {
        var wasPaidElsewhere = _gifts.WasRefused(letter.GetGUID()) || letter.GetStatus() == LetterStatus.Claimed;
        if (wasPaidElsewhere && _serviceItems.Remove(letter)) AnnounceDeletion();
        onFailure?.Invoke();
    }

    void OnAskedGiftsLoaded()
    {
        foreach (var letter in _askedGifts.GetLetters().ToList())
        {
            // A letter that was turned down although its date is not over is already shown or
            // deleted, so it need not be kept. An expired one is kept, since the clock may be
            // wrong.
            if (!TryAdd(letter) && !_time.IsOver(letter.ExpirationDate, EClock.Server)) _askedGifts.Remove(letter.GUID);
        }
    }

    /// <summary>
    /// True only if the letter is new and valid now. The order matters: the repository saves the
    /// letter first, and Show then lets it expire there if its date has passed.
    /// </summary>
    bool TryAdd(LetterInfo letter)
    {
        if (_serviceItems.Exists(item => item.GetGUID() == letter.GUID) || !_repository.TryAddLetter(letter) || !Show(letter)) return false;
        OnMailCreated?.Invoke();
        OnMailUpdated?.Invoke();
        return true;
    }

    // Also after a merge. The saved letters show at once; the gifts stay as they are until the server has answered.
    void OnRepositoryLoaded()
    {
        // The old items are used again for the same guids, because rows and panels recognise their
        // letter by reference. Show only gives them the reloaded data.
        var before = _serviceItems.OfType<LetterServiceItem>().ToList();
        _serviceItems.RemoveAll(letter => !IsGift(letter) || GetDeletedLetters().Contains(letter.GetGUID()));
        // Walks a copy, since Show can expire a letter and so remove it from the repository's own
        // list.
        foreach (var letter in _repository.GetLetters().ToList()) Show(letter, before.Find(item => item.GetGUID() == letter.GUID));
        OnMailDeleted?.Invoke();
        OnMailCreated?.Invoke();
        OnMailUpdated?.Invoke();
        AskForLeftPrizes();
        RefreshGifts();
    }

    // The last run of the game may have ended before the answer.
    void AskForLeftPrizes()
    {
        if (IsLoaded()) _leftPrizes.AskAgain(Post);
    }

    void Post(LetterInfo letter) => TryAdd(letter);

    // The start waits only briefly for a session.
    void OnSignedIn()
    {
        if (_lacksGifts) RefreshGifts();
    }

    void RefreshGifts()
    {
        // Cleared before the request, so that only a failure of this one sets it again.
        _lacksGifts = false;
        _gifts.RefreshGifts(OnGiftsReceived, () =>
        {
            _lacksGifts = true;
            _log.Info("Gift refresh failed.");
        }, displayErrors: true);
    }

    void OnGiftsReceived()
    {
        var pending = _gifts.GetGifts();
        _log.Info($"Gifts received: {pending.Count}");
        // A gift that the server no longer lists is gone, unless its claim still awaits an answer;
        // that one must stay until the outcome is known.
        var gone = _serviceItems.RemoveAll(letter =>
            letter is LetterServiceItem { Info.IsGift: true, AwaitsAnswer: false } && pending.All(gift => gift.Id != letter.GetGUID()));
        if (gone > 0) AnnounceDeletion();

        foreach (var gift in pending)
        {
            _log.Info($"Gift {gift.Id} | type={gift.Type} | items={gift.Items.Count}");
            var sent = DateTime.UnixEpoch.AddSeconds(gift.SentAtUnixSecs);
            // Runs for every pending gift on each refresh. Those already shown or deleted fail the
            // guid check in TryAdd, so only new ones get in.
            CreateLetter(gift.Id, new(ELetterType.Gift, [], []), sent, _giftRewards.CreateRewards(gift), gift.Message);
        }
    }

    /// <summary>Puts the letter in its place in the list, or removes it if it has expired.</summary>
    bool Show(LetterInfo letter, LetterServiceItem? item = null)
    {
        var type = letter.LetterTemplateWithParameters.LetterType;
        var template = _config.Find(type);
        if (template == null) _log.Warning($"There is no letter template {type}");

        item ??= new LetterServiceItem(letter, template, _repository, _time, _texts, _gifts, _askedGifts, _shared, _log);
        item.Info = letter;
        // The place is the number of letters that are as new or newer. With starts on days 9, 7, 7
        // and 3, another from day 7 gets index 3, behind its equals and before day 3.
        if (item.IsValid()) _serviceItems.Insert(_serviceItems.Count(other => other.GetStartDate() >= letter.StartDate), item);
        else _repository.Expire(letter);
        return item.IsValid();
    }

    // The clock has been set back, and with it some letters may have come back.
    void ShowWhatIsValidAgain()
    {
        var hidden = _repository.GetLetters().ExceptBy(_serviceItems.Select(item => item.GetGUID()), letter => letter.GUID).ToList();
        // Count calls Show for every hidden letter, where Any would stop at the first that is
        // valid.
        if (!IsLoaded() || hidden.Count(letter => Show(letter)) == 0) return;
        OnMailCreated?.Invoke();
        OnMailUpdated?.Invoke();
    }

    void OnSecondTick()
    {
        if (RemoveExpiredLetters()) AnnounceDeletion();
    }

    bool RemoveExpiredLetters()
    {
        var count = _serviceItems.Count;
        // Backwards, so that RemoveAt does not shift letters that are still to be checked.
        for (var i = count - 1; i >= 0; i--)
        {
            if (_serviceItems[i].IsValid()) continue;
            _repository.Expire(((LetterServiceItem)_serviceItems[i]).Info);
            _serviceItems.RemoveAt(i);
        }
        return _serviceItems.Count < count;
    }

    /// <summary>
    /// Both events are needed: LetterPanel closes on OnMailDeleted, while the mailbox and its rows
    /// redraw on OnMailUpdated.
    /// </summary>
    void AnnounceDeletion()
    {
        OnMailDeleted?.Invoke();
        OnMailUpdated?.Invoke();
    }
}
