/*
 * Keeps seven optional texts as they were given and splits five of them at the commas anew on each
 * read.
 */
namespace Zarnok.Dialwise.Core;

/// <summary>The segments, tests and cohorts for which a document was made. Each text is a list, joined by commas.</summary>
public sealed class ZarnokConfig(string? cid, string? cli, string? abi, string? coi, string? con, string? vid, string? tid)
{
    public string? ConfigurationId => cid;
    public string? SegmentIds => cli;
    public string? AbTestIds => abi;
    public string? CohortIds => coi;
    public string? CohortNames => con;
    public string? TreatmentIds => tid;
    public string? VersionNumber => vid;

    public List<string> SegmentIdsToList => Split(cli);
    public List<string> AbTestIdsToList => Split(abi);
    public List<string> CohortIdsToList => Split(coi);
    public List<string> TreatmentIdsToList => Split(tid);
    public List<string> CohortNamesToList => Split(con);

    /// <summary>
    /// Index 0 exists even for a null text, because Split gives at least one entry.
    /// </summary>
    public string MainAbTestId => AbTestIdsToList[0];
    public string MainCohortId => CohortIdsToList[0];
    public string MainCohortName => CohortNamesToList[0];

    /// <summary>There is one cohort for each test.</summary>
    public bool IsValid => AbTestIdsToList.Count == CohortIdsToList.Count;

    /// <summary>
    /// The labels differ from the property names: SegmentIds is written as SegmentationUuid, and
    /// TreatmentIds as AbTestTreatmentUuid.
    /// </summary>
    public override string ToString() => $"ConfigurationId: {cid}, SegmentationUuid: {cli}, AbTestUuid: {abi}, AbTestCohortUuid: {coi}, " +
        $"AbTestCohortName: {con}, AbTestTreatmentUuid: {tid}, AbTestVersionUuid: {vid}";

    /// <summary>
    /// "a,b" gives two entries, and spaces around them are kept. Null gives one entry, not none, so
    /// IsValid holds when both abi and coi are null.
    /// </summary>
    static List<string> Split(string? ids) => [.. (ids ?? "").Split(',')];
}
