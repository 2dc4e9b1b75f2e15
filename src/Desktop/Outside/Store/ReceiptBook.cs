using Brimvale.Engine;
using Newtonsoft.Json;
using Zarnok;

namespace Brimvale.Desktop.Outside;

/// <summary>The test store's receipts, oldest first. They belong to the machine, so they outlast logging out.</summary>
public sealed class ReceiptBook(PublisherFiles files, TestStoreConfig config, ILog log)
{
    public const string FileName = "test-store.json";

    List<Receipt>? _receipts;

    public IReadOnlyList<Receipt> All => _receipts ??= Load();

    /// <summary>Adds or replaces a receipt. It counts only once it is on the disk: if that fails, nothing has changed.</summary>
    public bool Write(Receipt receipt)
    {
        List<Receipt> changed = [.. All.Where(other => other.Id != receipt.Id), receipt];
        changed = [.. changed.Except(changed.Where(IsDisposable).SkipLast(config.FinishedReceiptsKept))];
        try
        {
            files.Write(FileName, JsonConvert.SerializeObject(changed, Formatting.Indented));
            _receipts = changed;
            return true;
        }
        catch (IOException failure)
        {
            log.Error($"[TestStore] A receipt could not be written: {failure.Message}");
            return false;
        }
    }

    static bool IsDisposable(Receipt receipt) =>
        receipt is { State: EReceiptState.Returned } or { State: EReceiptState.Finished, IsForGood: false };

    List<Receipt> Load()
    {
        var text = files.Read(FileName) ?? "[]";
        try
        {
            var receipts = JsonConvert.DeserializeObject<List<Receipt?>>(text) ?? [];
            return [.. receipts.OfType<Receipt>().Where(receipt => receipt is { Id: not null, Product: not null })];
        }
        catch (JsonException failure)
        {
            log.Warning($"[TestStore] {FileName} is damaged and was set aside as {files.SetAside(FileName)}. {failure.Message}");
            return [];
        }
    }
}
