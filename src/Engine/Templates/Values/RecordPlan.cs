/*
 * Builds an object from value sources that were compiled beforehand, so each call makes a new one
 * from the same plan. Make runs Create, then Fill, then asks the container to inject the result.
 * Create and Fill can also be called apart, in that order.
 */
using System.Reflection;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>How to make one written record: its class, its constructor's arguments and its fields.</summary>
sealed class RecordPlan(Type type, ConstructorInfo? constructor, ValueSource[] arguments, (Member, ValueSource)[] fields, DataNode place)
{
    public object Make(ValueContext context)
    {
        var record = Create(context);
        Fill(record, context);
        // Injection is asked for once the fields are set; installers and value types get none.
        if (record is not IInstaller && !type.IsValueType) context.Container.InjectWhenReady(record);
        return record;
    }

    public object Create(ValueContext context) =>
        constructor?.Invoke(Array.ConvertAll(arguments, argument => argument(context))) ?? Activator.CreateInstance(type)!;

    public void Fill(object record, ValueContext context)
    {
        // A ContentException passes unchanged, so the error of a nested value keeps its own place.
        try
        {
            foreach (var (member, value) in fields) member.Set(record, value(context));
            (record as Definition)?.FinishLoading();
        }
        catch (Exception failure) when (failure is not ContentException)
        {
            throw place.Error($"{type.ReadableName()}: {failure.Message}");
        }
    }
}
