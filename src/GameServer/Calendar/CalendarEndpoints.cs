/*
 * Answers players' requests for the calendar and, where debug calls are allowed, testers' requests
 * to change it. Listing joins the permanent features and the runs from Calendar with the parents
 * that testers have set. The changing routes check their input and hand the work to Calendar,
 * which stores it, so that later lists show it.
 */
namespace Brimvale.GameServer;

/// <summary>Lists the calendar for players, and lets testers change it where debug calls are allowed.</summary>
sealed class CalendarEndpoints(Calendar calendar, GameServerSettings settings)
{
    const string Route = "POST /v2/feature_instances/";

    long Now => calendar.Now;

    public void Map(Api api)
    {
        api.ForPlayers(Route + "list", _ => List());
        api.ForPlayers(Route + "configs/get", request => GetConfigs(request.Body<FeatureInstanceGetConfigsReq>().FeatureId));
        // The routes below exist only with debug calls. Calendar.Change doesn't check this itself.
        if (!settings.AllowsDebugCalls) return;

        api.ForPlayers(Route + "configs/upsert", request => Upsert(request.Body<FeatureInstanceUpsertConfigReq>().Config));
        api.ForPlayers(Route + "configs/delete", request => Delete(request.Body<FeatureInstanceDeleteConfigReq>().ConfigId));
        api.ForPlayers(Route + "debug/end", request => End(request.Body<FeatureInstanceDebugEndReq>().InstanceId));
        api.ForPlayers(Route + "debug/schedule_container", request => Schedule(request.Body<FeatureInstanceDebugScheduleContainerReq>()));
        api.ForPlayers(Route + "debug/set_parent", request => SetParent(request.Body<FeatureInstanceDebugSetParentReq>()));
    }

    FeatureInstanceListResp List()
    {
        // The time is taken once, so that each run's state and its two deltas agree. At 250, a run
        // from 100 to 400 is running, with deltas of -150 and 150.
        var (now, parents) = (Now, calendar.Changes.Parents);
        return new FeatureInstanceListResp
        {
            PermanentInstances = calendar.Permanent,
            Instances = calendar.RunsAround(now).ConvertAll(run => new FeatureInstance
            {
                FeatureId = run.FeatureId,
                InstanceId = run.InstanceId,
                ContainerId = run.ContainerId,
                ParentContainerId = parents.GetValueOrDefault(run.ContainerId, ""),
                ConfigVersion = run.ConfigVersion,
                State = run.StateAt(now),
                AnticipationSecs = run.AnticipationSecs,
                TimingData = new TimingData { StartDeltaSeconds = run.Start - now, EndDeltaSeconds = run.End - now },
                Requirements = [],
            }),
        };
    }

    /// <summary>
    /// Without debug calls the changes are empty, and so is this list.
    /// </summary>
    FeatureInstanceGetConfigsResp GetConfigs(string? featureId) =>
        new() { Configs = calendar.Changes.Configs.FindAll(config => config.FeatureId == featureId) };

    FeatureInstanceUpsertConfigResp Upsert(FeatureInstanceConfig? config)
    {
        Refusal.Require(config?.FeatureId, "feature id");
        // The new id goes back in the answer, and the caller needs it to replace or delete the
        // config.
        if (string.IsNullOrEmpty(config!.Id)) config.Id = Guid.NewGuid().ToString();
        // A config with the same id is taken out and the new one put last, so an updated config
        // counts as the newest when the oldest are dropped.
        calendar.Change(changes =>
            changes.Configs = [.. changes.Configs.Where(old => old.Id != config.Id).TakeLast(Calendar.MostChanges), config]);
        return new FeatureInstanceUpsertConfigResp { Config = config };
    }

    /// <summary>
    /// An id that no config has removes nothing and gets the same answer.
    /// </summary>
    object Delete(string? configId)
    {
        calendar.Change(changes => changes.Configs.RemoveAll(config => config.Id == configId));
        return Api.Empty;
    }

    object End(string? instanceId)
    {
        calendar.End(instanceId, Now);
        return Api.Empty;
    }

    /// <summary>
    /// Adds a single run in a container of its own. A negative start puts it in the past: starting
    /// at -30 with a duration of 60, it is already running and has 30 seconds left.
    /// </summary>
    FeatureInstanceDebugScheduleContainerResp Schedule(FeatureInstanceDebugScheduleContainerReq wish)
    {
        if (wish.DurationSecs < 1) throw Refusal.Invalid("A run lasts at least a second.");
        var (containerId, start) = ($"debug-{Guid.NewGuid():N}", Now + wish.StartInSecs);
        // The new run takes the number of the feature's running one, or 0 if none runs, so what
        // goes by the number stays the same during the test.
        var present = calendar.RunsAround(Now).Find(run => run.FeatureId == wish.FeatureId && run.StateAt(Now) == FeatureState.RUNNING);
        // The anticipation is as long as the wait, so the run is in anticipation from the moment
        // it is scheduled; for a start in the past it is 0.
        var run = new CalendarRun(Refusal.Require(wish.FeatureId, "feature id"), containerId, $"{containerId}-1",
            wish.Settings?.FirstOrDefault()?.ConfigId ?? "1", start, start + wish.DurationSecs, Math.Max(0, wish.StartInSecs))
        {
            Number = present?.Number ?? 0,
        };
        calendar.Add(run);
        return new FeatureInstanceDebugScheduleContainerResp { ContainerId = containerId, InstanceIds = [run.InstanceId] };
    }

    object SetParent(FeatureInstanceDebugSetParentReq wish)
    {
        // An empty parent is accepted, and List then shows the container as it shows one without a
        // parent.
        var parent = Refusal.Require(wish.ParentContainerId, "parent's id", shortest: 0);
        // All the containers get the same parent. A bad id throws inside the change, so none of
        // them is stored; a missing list changes nothing.
        calendar.Change(changes => wish.ContainerIds?.ForEach(id => changes.Parents[Refusal.Require(id, "container's id")] = parent));
        return Api.Empty;
    }
}
