using System.Reflection;
using System.Reflection.Emit;
using BenchmarkDotNet.Attributes;
using Brimvale.Common.Data;
using Brimvale.Common.Numbers;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.Features.Saves;

namespace Brimvale.Benchmarks;

/// <summary>A full save: eighty documents of a hundred items each, about 5 KB a document, in real files.</summary>
public class SaveBenchmarks
{
    const int Documents = 80;

    string _folder;
    World _world;
    Container _container;
    BackendDataHandler _handler;
    List<Repository> _repositories;

    [GlobalSetup]
    public void WriteAFullSave()
    {
        _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        _world = new World();
        _container = ProgramContainer.Create(_world, dataFolder: new DataFolder(_folder));
        _container.Install<SavesInstaller>();
        _container.Start();
        _handler = _container.Resolve<BackendDataHandler>();
        _repositories = [.. DataOfDistinctClasses().Select(data => new Repository(_handler, data))];
        LoadAllDocuments();
        _repositories.ForEach(repository => repository.Save());
        StepUntilOnDisk();
    }

    [GlobalCleanup]
    public void DeleteTheSave()
    {
        _container.Dispose();
        _world.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Without a server nothing is waited for, so the load is over when the call returns.</summary>
    [Benchmark]
    public void LoadAllDocuments() => _handler.LoadAllData().GetAwaiter().GetResult();

    /// <summary>What a save costs the frame in which it is asked for.</summary>
    [Benchmark]
    public void SaveOneInTheFrame()
    {
        _repositories[0].Save();
        _handler.LateTick();
    }

    [Benchmark]
    public void SaveOneUntilOnDisk()
    {
        _repositories[0].Save();
        StepUntilOnDisk();
    }

    void StepUntilOnDisk()
    {
        while (!_handler.IsSavedLocally) _handler.LateTick();
    }

    // A document is named after its class, so eighty documents need eighty classes.
    static IEnumerable<InventoryData> DataOfDistinctClasses()
    {
        var module = AssemblyBuilder.DefineDynamicAssembly(new AssemblyName("Saves"), AssemblyBuilderAccess.Run)
            .DefineDynamicModule("Saves");
        for (var number = 0; number < Documents; number++)
        {
            var type = module.DefineType($"Inventory{number}Data", TypeAttributes.Public, typeof(InventoryData)).CreateType();
            var data = (InventoryData)Activator.CreateInstance(type)!;
            data.Items = [.. Enumerable.Range(1, 100).Select(level => new Item($"item-{level}", level, new BigFloat(1.5f, level)))];
            yield return data;
        }
    }

    public sealed record Item(string Id, int Level, BigFloat Price);

    public class InventoryData : BaseData
    {
        public List<Item> Items = [];

        public override void MergeWith(BaseData data) => Items = [.. Items.Union(((InventoryData)data).Items)];
    }

    sealed class Repository(IDataHandler handler, InventoryData data) : DataRepository<InventoryData>(handler, data);
}
