using System.Numerics;
using Lamplight.Engine.Saving;
using Microsoft.Data.Sqlite;

namespace Lamplight.Engine.Tests;

public sealed class SavingTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lamplight").FullName;
    string File => Path.Combine(folder, "saves.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void What_was_written_is_there_again_after_a_restart()
    {
        using (var store = new Store(File))
        {
            store.Set("text", "灯火");
            store.Set("number", -5);
            store.Set("part", .1f);
            store.Set("gone", 1);
            store.Flush();
            store.Delete("gone");
        }
        using var again = new Store(File);
        Assert.Equal(("灯火", -5, .1f), (again.Text("text"), again.Int("number"), again.Float("part")));
        Assert.False(again.Has("gone"));
        Assert.Equal(("", 0), (again.Text("missing"), again.Int("missing")));
        again.DeleteAll();
        again.Set("new", 1);
        again.Flush();
        using var third = new Store(File);
        Assert.Equal(["new"], third.Keys);
    }

    [Fact]
    public void A_damaged_file_is_set_aside_and_reported()
    {
        System.IO.File.WriteAllText(File, new string('x', 5000));
        using var store = new Store(File);
        Assert.Contains(".damaged-", store.Damage);
        Assert.Contains(Directory.GetFiles(folder), file => System.IO.File.ReadAllBytes(file) is [(byte)'x', ..]);
        store.Set("a", 1);
        store.Flush();
    }

    [Fact]
    public void What_the_disk_refuses_is_written_as_soon_as_it_can_be()
    {
        using var other = new SqliteConnection($"Data Source={File};Pooling=False");
        using (var stage = new Stage(store: new Store(File)))
        {
            stage.Store.Set("before", float.NaN);
            stage.Step(.1f);
            Assert.False(stage.Store.IsFailing);

            Run("ALTER TABLE entries RENAME TO away");
            stage.Store.Set("meanwhile", 1);
            stage.Step(.1f);
            Assert.True(stage.Store.IsFailing);
            Run("ALTER TABLE away RENAME TO entries");
            stage.Step(.1f);
            Assert.False(stage.Store.IsFailing);

            Run("ALTER TABLE entries RENAME TO away");
            stage.Store.Set("lost", 1);
        }
        Run("ALTER TABLE away RENAME TO entries");
        using var store = new Store(File);
        Assert.Equal(["before", "meanwhile"], store.Keys.Order());

        void Run(string sql)
        {
            other.Open();
            using var command = other.CreateCommand();
            command.CommandText = sql;
            command.ExecuteNonQuery();
            other.Close();
        }
    }

    public enum Trade { none, smith = 7 }

    public class Person
    {
        public string name = null!;
        public int age = 30;
        public float mood;
        public Trade trade;
        public List<int> skills = [1];
        public Vector3 place;
        public Person? friend;
        public Dictionary<int, int> debts = [];
        [NotSaved] public int steps = 3;
    }

    [Fact]
    public void Records_are_written_by_their_public_fields()
    {
        var person = new Person { trade = Trade.smith, place = new(1, 2.5f, 3), friend = new(), debts = { [1] = 2 } };
        const string text = """{"name":"","age":30,"mood":0,"trade":7,"skills":[1],"place":{"x":1,"y":2.5,"z":3}}""";
        Assert.Equal(text, Json.Write(person));
        var read = Json.Read<Person>("""{"mood":"0.5","unknown":{"a":1},"trade":7,"skills":[4,5],"name":"Wei"}""")!;
        Assert.Equal(("Wei", 30, .5f, Trade.smith), (read.name, read.age, read.mood, read.trade));
        Assert.Equal([4, 5], read.skills);
        Assert.Null(Json.Read<Person>(""));
        Assert.Null(Json.Read<Person>("{\"age\":"));
    }
}
