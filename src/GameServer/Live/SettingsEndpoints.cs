/*
 * Answers with the document's items, overlaid with those of the cohorts that the caller is in. The
 * routes share Answer and differ in the function that picks a test's cohort: CohortOf works it out
 * from a hash, Simulated looks for the ids that a tester names. Check has gone over the file
 * before, so both can rely on its ids and shares.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>The remote configuration. A player's cohorts follow from a hash of their label, so nothing is stored.</summary>
sealed class SettingsEndpoints(GameServerSettings settings)
{
    const string Items = "Items", Tests = "Tests", Cohorts = "Cohorts", Segmentation = "Zarnok_Config";
    const int AllShares = 100;

    readonly LiveDocument _document = new(settings, "live-settings.json", Check);

    public void Map(Api api)
    {
        api.ForAnybody("GET /api/settings", request => Answer(test => CohortOf(request.Query("user_id"), test)));
        if (!settings.AllowsDebugCalls) return;

        api.ForAnybody("GET /api/settings/simulations", Simulated);
        api.ForAnybody("GET /api/settings/sandboxes", Simulated);
    }

    static void Check(JObject document)
    {
        document.Record(Segmentation);
        CheckItems(document);
        foreach (var test in document.Records(Tests))
        {
            test.Word("id");
            var sharesLeft = AllShares;
            foreach (var cohort in test.Records(Cohorts))
            {
                cohort.Word("id");
                cohort.Word("name");
                // A share may take no more than those before it left: after 60, at most 40. A
                // smaller sum leaves some users in no cohort.
                sharesLeft -= cohort.Number("share", 0, sharesLeft);
                CheckItems(cohort);
            }
        }
    }

    static void CheckItems(JObject owner)
    {
        foreach (var item in owner.Record(Items).Properties().Where(item => item.Value is not (JObject or JArray)))
            throw LiveDocument.Mistake(item, "An item is a record or a list of them.");
    }

    static JObject? CohortOf(string? userId, JObject test)
    {
        if (string.IsNullOrEmpty(userId)) return null;

        // The test's id is hashed too, so that a user's place in one test doesn't settle their
        // place in the next.
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{test.Word("id")}:{userId}"));
        long number = BinaryPrimitives.ReadUInt32BigEndian(hash) % AllShares;
        // Shares of 30 and 20 turn the number 45 into 15 and then -5, which picks the second; 70
        // ends at 20 and picks none.
        return test.Records(Cohorts).Find(cohort => (number -= cohort.Number("share", 0, AllShares)) < 0);
    }

    JObject Simulated(ApiRequest request)
    {
        var named = (request.Query("cohortId") ?? "").Split(',');
        var answer = Answer(test => test.Records(Cohorts).Find(cohort => named.Contains(cohort.Word("id"))));
        if (request.Query("segments") is { } segments) answer[Segmentation]!["cli"] = segments;
        return answer;
    }

    JObject Answer(Func<JObject, JObject?> cohortOf)
    {
        var document = _document.Read();
        var (answer, segmentation) = (document.Record(Items), document.Record(Segmentation));
        var joined = new List<(JObject Test, JObject Cohort)>();
        foreach (var test in document.Records(Tests))
        {
            if (cohortOf(test) is not { } cohort) continue;
            // Records merge member by member and lists are replaced whole; where two tests set the
            // same value, the later one wins.
            answer.Merge(cohort.Record(Items), new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
            joined.Add((test, cohort));
        }
        // The same position in each of these lists belongs to the same test.
        segmentation["abi"] = string.Join(',', joined.Select(place => place.Test.Word("id")));
        segmentation["coi"] = segmentation["tid"] = string.Join(',', joined.Select(place => place.Cohort.Word("id")));
        segmentation["con"] = string.Join(',', joined.Select(place => place.Cohort.Word("name")));
        // Json.NET copies a token that already has a parent, so the members must be written before
        // this; Simulated sets its own through the answer.
        answer[Segmentation] = segmentation;
        return answer;
    }
}
