/*
 * Checks that the key-value Store keeps its entries in a SQLite file across restarts, interrupted
 * changes, damage and failing writes, and that Json writes and reads plain records. A restart is
 * played by closing one Store and opening another on the same path. Most tests therefore put the
 * first one in a block of its own, since closing it also writes what is still pending.
 */
using System.Numerics;
using Lamplight.Engine.Saving;
using Microsoft.Data.Sqlite;

namespace Lamplight.Engine.Tests;

public sealed class SavingTests : IDisposable
{
    /// <summary>
    /// The test runner creates a new instance for each test case, so each has its own folder and
    /// none sees another's file.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("lamplight").FullName;
    string File => Path.Combine(folder, "saves.db");

    /// <summary>
    /// Files must be closed by now, as some systems refuse to delete open ones. That is why the
    /// stores sit in using blocks and the direct connections switch pooling off.
    /// </summary>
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
            // Comes after the flush on purpose: only the closing of the store can bring this
            // deletion to the disk.
            store.Delete("gone");
        }
        using var again = new Store(File);
        Assert.Equal(("灯火", -5, .1f), (again.Text("text"), again.Int("number"), again.Float("part")));
        Assert.False(again.Has("gone"));
        // A missing key gives an empty text or zero, not an exception.
        Assert.Equal(("", 0), (again.Text("missing"), again.Int("missing")));
        again.DeleteAll();
        again.Set("new", 1);
        again.Flush();
        using var third = new Store(File);
        Assert.Equal(["new"], third.Keys);
    }

    [Fact]
    public void What_is_held_reaches_the_disk_only_as_a_whole()
    {
        using (var stage = new Stage(store: new Store(File)))
        {
            stage.Store.Set("room", "old cave");
            stage.Store.Flush();
            // From here on changes show in memory at once, but only a commit lets them through to
            // the file.
            stage.Store.IsHeld = true;
            stage.Store.Set("bought", 1);
            stage.Store.Commit();
            // Is not committed, so after the restart the room is there again, next to the purchase
            // that was.
            stage.Store.Delete("room");
            stage.Step(.1f);
            Assert.False(stage.Store.Has("room"));
        }
        using var store = new Store(File);
        Assert.Equal(("old cave", 1), (store.Text("room"), store.Int("bought")));
        store.Set("room", "new cave");
        store.Set("more", 1);
        // Drops both changes since the last commit, the overwritten value as well as the new key.
        store.TakeBack();
        Assert.Equal(("old cave", false), (store.Text("room"), store.Has("more")));
    }

    [Fact]
    public void A_file_from_before_the_sums_is_taken_up()
    {
        using (var old = new SqliteConnection($"Data Source={File};Pooling=False"))
        {
            old.Open();
            // A table without a column for sums, as the store must still accept. Its entries have
            // to be read as they are and not be reported as damaged.
            new SqliteCommand("CREATE TABLE entries (key TEXT PRIMARY KEY, value) WITHOUT ROWID; INSERT INTO entries VALUES ('coins', 7)",
                old).ExecuteNonQuery();
        }
        using (var store = new Store(File)) store.Set("day", 2);
        using var again = new Store(File);
        Assert.Equal((null, 7, 2), (again.Rescue, again.Int("coins"), again.Int("day")));
    }

    /// <summary>
    /// Spoils the file in a different place each time: bytes that fall over, a torn end, a part of nothing.
    /// LAMPLIGHT_DAMAGES says how often.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Damage_is_noticed_and_the_last_good_copy_takes_its_place(bool hasCopy)
    {
        // More rounds can be asked for through the environment; 30 is used if the variable is
        // missing or not a number.
        var times = int.TryParse(Environment.GetEnvironmentVariable("LAMPLIGHT_DAMAGES"), out var asked) ? asked : 30;
        // The texts grow from 5 to 2100 characters, so that entries of many sizes lie in the way
        // of the damage.
        var content = Enumerable.Range(1, 300).ToDictionary(i => $"room_{i}", i => string.Concat(Enumerable.Repeat($"{i} 灯火 ", i)));
        using (var store = new Store(File))
            foreach (var (key, text) in content) store.Set(key, text);
        // Closing the store has left a second file beside the first, and both are kept in memory
        // as the starting point of each round.
        var (whole, copy) = (System.IO.File.ReadAllBytes(File), System.IO.File.ReadAllBytes(File + ".copy"));

        var (untouched, fromCopy, pieces, lost) = (0, 0, 0, 0);
        for (var seed = 0; seed < times; seed++)
        {
            // Also clears away what the last round set aside, so that each round starts from the
            // same files.
            foreach (var old in Directory.GetFiles(folder)) System.IO.File.Delete(old);
            if (hasCopy) System.IO.File.WriteAllBytes(File + ".copy", copy);
            System.IO.File.WriteAllBytes(File, Spoiled(whole, new Random(seed)));
            using var store = new Store(File);
            var kept = content.Count(entry => store.Text(entry.Key) == entry.Value);
            // What is there is right, and nothing is missing without a word.
            Assert.Equal(store.Keys.Count(), kept);
            // With a copy nothing may be missing. Without one entries may be lost, but then Rescue
            // must say so.
            Assert.True(kept == content.Count || !hasCopy && store.Rescue != null, $"seed {seed}: {kept} entries, {store.Rescue}");
            // Also counts damage that hit no content, such as zeros written over zeros.
            if (store.Rescue == null) untouched++;
            else if (store.Rescue.CopyFrom != null) fromCopy++;
            else if (kept > 0) pieces++;
            else lost++;
            if (store.Rescue is { } rescue) Assert.True(System.IO.File.Exists(rescue.DamagedFile));
        }
        // Without a copy none can be used. With one, at least one round must have needed it, so
        // the number of rounds can't be too small.
        Assert.Equal(hasCopy, fromCopy > 0);
        Console.WriteLine($"{times} damaged, copy {hasCopy}: {untouched} whole, {fromCopy} from the copy, {pieces} in part, {lost} lost");
    }

    static byte[] Spoiled(byte[] file, Random random)
    {
        // Works on a duplicate, because the caller uses the same bytes in the next round. The file
        // must not be empty.
        var spoiled = file.ToArray();
        var at = random.Next(file.Length);
        // Up to 4999 bytes, cut off at the end of the file.
        var length = Math.Min(random.Next(1, 5000), file.Length - at);
        switch (random.Next(4))
        {
            case 0: spoiled[at] ^= (byte)(1 << random.Next(8)); break;
            case 1: Array.Clear(spoiled, at, length); break;
            case 2: random.NextBytes(spoiled.AsSpan(at, length)); break;
            // Keeps what comes before the place, which for place 0 is an empty file.
            case 3: return spoiled[..at];
        }
        return spoiled;
    }

    [Fact]
    public void What_the_disk_refuses_is_written_as_soon_as_it_can_be()
    {
        using var other = new SqliteConnection($"Data Source={File};Pooling=False");
        using (var stage = new Stage(store: new Store(File)))
        {
            // Not a number is a value SQLite has no form for, and it must not make the store fail.
            stage.Store.Set("before", float.NaN);
            stage.Store.Flush();
            Assert.False(stage.Store.IsFailing);

            // With the table renamed, the store's statements fail as they would on a disk that
            // refuses them.
            Run("ALTER TABLE entries RENAME TO away");
            stage.Store.Set("meanwhile", 1);
            StepUntil(stage, isFailing: true);
            Run("ALTER TABLE away RENAME TO entries");
            StepUntil(stage, isFailing: false);

            Run("ALTER TABLE entries RENAME TO away");
            // The table is still away when the stage ends, so this entry is lost, but closing must
            // not throw.
            stage.Store.Set("lost", 1);
        }
        Run("ALTER TABLE away RENAME TO entries");
        using var store = new Store(File);
        Assert.Equal(["before", "meanwhile"], store.Keys.Order());

        // Steps until the state is reached, for at most ten seconds of real time; running out of
        // time fails the test.
        static void StepUntil(Stage stage, bool isFailing) => Assert.True(SpinWait.SpinUntil(() =>
        {
            stage.Step(.01f);
            return stage.Store.IsFailing == isFailing;
        }, 10_000));

        void Run(string sql)
        {
            other.Open();
            using var command = other.CreateCommand();
            command.CommandText = sql;
            command.ExecuteNonQuery();
            // Closed after each statement, so that this connection holds no lock while the store
            // writes.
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
        /// <summary>
        /// Left out of the text although it is public and a plain number.
        /// </summary>
        [NotSaved] public int steps = 3;
    }

    [Fact]
    public void Records_are_written_by_their_public_fields()
    {
        // Friend and debts are filled on purpose: they are missing from the text because of their
        // types, not because they are empty.
        var person = new Person { trade = Trade.smith, place = new(1, 2.5f, 3), friend = new(), debts = { [1] = 2 } };
        const string text = """{"name":"","age":30,"mood":0,"trade":7,"skills":[1],"place":{"x":1,"y":2.5,"z":3}}""";
        Assert.Equal(text, Json.Write(person));
        // A number in quotes is accepted, an unknown field is skipped, the missing age keeps its
        // 30, and the list replaces the initial one instead of adding to it.
        var read = Json.Read<Person>("""{"mood":"0.5","unknown":{"a":1},"trade":7,"skills":[4,5],"name":"Wei"}""")!;
        Assert.Equal(("Wei", 30, .5f, Trade.smith), (read.name, read.age, read.mood, read.trade));
        Assert.Equal([4, 5], read.skills);
        Assert.Null(Json.Read<Person>(""));
        // A text that breaks off gives null like an empty one, so callers have a single case to
        // handle.
        Assert.Null(Json.Read<Person>("{\"age\":"));
    }
}
