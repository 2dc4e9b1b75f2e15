/*
 * Keeps named saves as one JSON list under a single settings key. The list is read on first use
 * and held in memory, and each change writes it back whole. If the stored text can't be read, it
 * is moved to a second key and the list starts empty.
 */
using Brimvale.Common.Data;
using Brimvale.Engine.Storage;

namespace Brimvale.Features.Cheats;

/// <param name="Chapter">The first chapter that was not won yet.</param>
public sealed record SaveFileData(string Name, int Chapter, long TimestampTicks, string Json)
{
    public override string ToString() => $"{Name} (Chapter {Chapter}, {new DateTime(TimestampTicks):yyyy-M-d HH:mm:ss})";
}

/// <summary>The named saves that a developer keeps on this device.</summary>
public sealed class SaveFileSlots(IStoredSettings settings, IJsonSerializer serializer, ILog log)
{
    const string SaveFilesKey = "CustomSaveFiles";

    public IReadOnlyList<SaveFileData> All => Slots;

    /// <summary>
    /// All hands out this same list, so a caller that holds on to it sees later additions and
    /// removals.
    /// </summary>
    List<SaveFileData> Slots => field ??= Read();

    public void Add(SaveFileData slot)
    {
        Slots.Add(slot);
        Write();
    }

    public void RemoveAt(int index)
    {
        // An index outside the list is ignored and nothing is written.
        if (index < 0 || index >= Slots.Count) return;
        Slots.RemoveAt(index);
        Write();
    }

    void Write() => settings.SetString(SaveFilesKey, serializer.Serialize(Slots));

    List<SaveFileData> Read()
    {
        var text = settings.GetString(SaveFilesKey, "[]");
        try
        {
            var slots = serializer.Deserialize<List<SaveFileData?>>(text) ?? throw new InvalidDataException("it is no list");
            // OfType drops null entries. The cast turns negative ticks into huge numbers, so one
            // comparison rejects both ends of what the DateTime in ToString would throw on: -1
            // becomes 18446744073709551615.
            return [.. slots.OfType<SaveFileData>().Where(slot => (ulong)slot.TimestampTicks <= (ulong)DateTime.MaxValue.Ticks)];
        }
        catch (Exception failure)
        {
            // Copied before the key is deleted, so the unreadable text is still there to look
            // into.
            settings.SetString($"{SaveFilesKey}.damaged", text);
            settings.DeleteKey(SaveFilesKey);
            log.Warning($"[CheatsService] {SaveFilesKey} was set aside as {SaveFilesKey}.damaged: {failure.Message}");
            return [];
        }
    }
}
