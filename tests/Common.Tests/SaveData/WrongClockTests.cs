/*
 * Saves dates under one clock and reopens them under another, to see that a date too far ahead is
 * pulled back when loaded and that the correction is itself saved. Each Open makes a new handler
 * and repository over the given documents.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Common.Tests.SaveData;

/// <summary>Dates that a wrong clock has written, in each form in which a save may hold them.</summary>
public sealed class WrongClockTests
{
    static readonly DateTime Today = new(2030, 3, 4), Noon = Today.AddHours(12);

    // A journey around the world makes a date of yesterday's tomorrow, and it must bring and take nothing.
    [Theory]
    [InlineData(400, 0, 8, 1)]
    [InlineData(1, 24, 24 + 8, 2)]
    [InlineData(-7, -7 * 24, -7 * 24 + 8, -6)]
    public void ADateBeyondItsLongestWaitIsPulledBackAndSaved(int daysAhead, int hoursSince, int hoursToFair, int daysToNight)
    {
        // From 400 days ahead, each date falls back to now plus its own longest wait: 0 hours, 8
        // hours or one day. One day ahead is within the extra day allowed, and past dates stay as
        // they are.
        var written = Noon.AddDays(daysAhead);
        var saves = Open([], written, out var diary);
        diary.Write(new()
        {
            Walk = written,
            Fairs = [new() { Starts = { ["oak"] = written.AddHours(8).ToBinary() }, Visits = [written] }],
            Night = StoredDate.Write(written.Date.AddDays(1)),
        });
        saves.LateTick();

        // The right clock corrects the dates during loading, and LateTick writes them out. The
        // third opening is 30 days later, when none lies ahead any more, so it shows what was
        // really saved.
        Open(saves.Documents, Noon, out _).LateTick();
        Open(saves.Documents, Noon.AddDays(30), out diary);

        Assert.Equal((Noon.AddHours(hoursSince), Noon.AddHours(hoursToFair), Today.AddDays(daysToNight)),
            (diary.Data.Walk, StoredDate.Unpack(diary.Data.Fairs[0].Starts["oak"]), StoredDate.Read(diary.Data.Night)));
        Assert.Equal([diary.Data.Walk], diary.Data.Fairs[0].Visits);
    }

    static InMemoryDataHandler Open(Dictionary<string, string> documents, DateTime now, out Diary diary)
    {
        var saves = InMemoryDataHandler.Create(documents);
        // The clock must be given, and the repository created, before loading, since that is when
        // dates are judged. Questions about availability get true, all others the given time.
        saves.JudgeDatesBy(Answering.As<IDateTimeService>((question, _) => question.Contains("Available") ? true : now));
        diary = new(saves, new());
        saves.LoadAllData();
        return saves;
    }

    sealed class Diary(IDataHandler saves, DiaryData data) : DataRepository<DiaryData>(saves, data)
    {
        public DiaryData Data => _data;

        public void Write(DiaryData data)
        {
            // The whole object is replaced; the document is written at the next LateTick.
            _data = data;
            Save();
        }
    }

    public sealed class DiaryData : BaseData
    {
        /// <summary>
        /// Hours and Days give the longest time that a date may rightly lie ahead; without them it
        /// is none.
        /// </summary>
        [SavedDate(EClock.Device)] public DateTime Walk;
        [SavedDate(EClock.Device, Days = 1)] public string Night = "";
        /// <summary>
        /// Carries no mark itself, yet the dates inside its items must be found.
        /// </summary>
        public List<Fair> Fairs = [];

        public override void MergeWith(BaseData data) { }
    }

    public sealed class Fair
    {
        /// <summary>
        /// The mark applies to the dictionary's values, which hold dates in binary form.
        /// </summary>
        [SavedDate(EClock.Device, Hours = 8)] public Dictionary<string, long> Starts = [];
        [SavedDate(EClock.Device)] public List<DateTime> Visits = [];
    }
}
