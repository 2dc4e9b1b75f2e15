/*
 * Compares the account on this device with another one and returns which to keep. Choose reads the
 * other account's chapter, diamonds and purchases in one request, and takes this device's side
 * from the local services. If one side has neither a chapter nor a purchase, the other stays
 * without a question; otherwise Ask opens a panel and waits for its answer. Diamonds are shown
 * there but don't decide.
 */
using BackendHttp;
using Brimvale.Common.Accounts;
using Brimvale.Common.Campaign;
using Brimvale.Common.Costs;
using Brimvale.UI.Panels;
using Newtonsoft.Json.Linq;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Accounts;

/// <summary>Says which of two accounts stays. The player is asked whenever both hold a chapter or a purchase.</summary>
public sealed class AccountChooser(IMainChapterService chapters, IIAPService purchases, ScenePanels panels, ILog log)
{
    /// <summary>
    /// These must equal the keys under which the saves are stored: a key that isn't found reads as
    /// an empty account.
    /// </summary>
    const string ChapterKey = "MainChapterData", DiamondsKey = "DiamondsData", PurchasesKey = "IAPData";

    /// <summary>Throws if the other account's saves can't be read: taken for empty, they would be deleted unasked.</summary>
    public async Task<AccountMergeOption> Choose(BackendHttpClient other)
    {
        var answer = await other.ReadStorageObjectsAsync(new ReadStorageObjectsRequest
        {
            ObjectIds = [.. new[] { ChapterKey, DiamondsKey, PurchasesKey }
                .Select(key => new ReadStorageObjectId { Collection = "PlayerData", Key = key, UserId = other.Session!.UserId })],
        });
        var otherChapter = Read(ChapterKey, "main chapter", saved => (long)saved["TopCompletedChapterLevel"]!);
        var otherDiamonds = Read(DiamondsKey, "diamonds", saved => (long)saved["Amount"]!);
        var otherHasBought = Read(PurchasesKey, "purchase", saved => ((JArray)saved["PurchasedItems"]!).Count > 0);
        log.Info($"Other Diamonds Value : {otherDiamonds}, Other Chapter : {otherChapter}");

        // Checked first, so when both accounts are empty the other one stays.
        if (chapters.GetTopCompletedChapter() == 0 && !purchases.IsAnyProductPurchased()) return AccountMergeOption.KeepOther;
        return otherChapter == 0 && !otherHasBought ? AccountMergeOption.KeepCurrent : await Ask(otherChapter, otherDiamonds);

        T? Read<T>(string key, string what, Func<JObject, T> member)
        {
            try
            {
                // A missing document gives 0 or false. One that is there but has no value, or
                // lacks the member, throws.
                return answer.Objects?.Find(found => found.Key == key) is { } stored ? member(JObject.Parse(stored.Value!)) : default;
            }
            catch (Exception failure)
            {
                throw new InvalidDataException($"Failed to deserialize {what} data: {failure.Message}", failure);
            }
        }
    }

    Task<AccountMergeOption> Ask(long otherChapter, long otherDiamonds)
    {
        // The first answer counts and later ones are ignored. The task stays open until the panel
        // calls one of the three.
        var choice = new TaskCompletionSource<AccountMergeOption>();
        panels.Current!.Open<IAccountSelectionPanel>(new UIAccountsSelectionPanelData(otherChapter, otherDiamonds,
            () => choice.TrySetResult(AccountMergeOption.KeepCurrent),
            () => choice.TrySetResult(AccountMergeOption.KeepOther),
            () => choice.TrySetResult(AccountMergeOption.Cancel)));
        return choice.Task;
    }
}
