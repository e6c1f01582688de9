#pragma warning disable RS0030 // What the player did is kept in files here, and only here.

using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Lamplight.Engine.Saving;

/// <summary>A damaged file of saved games and what became of it.</summary>
/// <param name="DamagedFile">Where it lies now, as it was.</param>
/// <param name="CopyFrom">The last good copy has taken its place; it was made then. None where only pieces were left.</param>
/// <param name="Saved">How many entries could be kept.</param>
public sealed record Rescue(string Problem, string DamagedFile, DateTime? CopyFrom, int Saved);

/// <summary>
/// The file under a store and, beside it, its last good copy. Every entry carries a sum, and so does the whole, so that
/// damage is noticed before anybody plays on with it.
/// </summary>
sealed class SaveFile(string path) : IDisposable
{
    const string WholeKey = ""; // the sums of all entries, taken together
    const string CopyEnding = ".copy";
    const string MakeTable = "CREATE TABLE entries (key TEXT PRIMARY KEY, value, sum) WITHOUT ROWID",
        AddSums = "ALTER TABLE entries ADD COLUMN sum";

    /// <summary>How a file is laid out: not at all, as the first games did it, or as now.</summary>
    enum Form { Empty, Plain, Sums }

    readonly Dictionary<string, long> sums = [];
    SqliteConnection? connection;

    public Rescue? Rescue { get; private set; }

    /// <summary>Everything that was saved: from the file, from its copy if the file is damaged, or what is left of both.</summary>
    public Dictionary<string, object> Open()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            var found = SavedEntries.Read(path);
            if (found.Problem != null) found = TakeUp(found);
            connection = Connect(path);
            if (found.Form == Form.Sums && Rescue == null)
                foreach (var (key, sum) in found.Sums) sums[key] = sum;
            else Write(connection, All(found.Values), sums, found.Form == Form.Plain && Rescue == null ? AddSums : MakeTable);
            return found.Values;
        }
        catch (SqliteException exception)
        {
            throw new IOException($"The saved games in {path} can't be opened: {exception.Message}", exception);
        }
    }

    SavedEntries TakeUp(SavedEntries damaged)
    {
        var copy = SavedEntries.Read(path + CopyEnding);
        DateTime? madeAt = copy is { Problem: null, Values.Count: > 0 } ? File.GetLastWriteTime(path + CopyEnding) : null;
        var aside = path + ".damaged-" + DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        foreach (var ending in (string[])["", "-wal", "-shm"])
            if (File.Exists(path + ending)) File.Move(path + ending, aside + ending, overwrite: true);

        // Without a whole copy the newer pieces count, and the older ones fill the gaps.
        if (madeAt == null)
            foreach (var (key, value) in damaged.Values) copy.Values[key] = value;
        Rescue = new Rescue(damaged.Problem!, aside, madeAt, copy.Values.Count);
        return copy;
    }

    /// <summary>One transaction: all of it or nothing. An entry without a value is removed.</summary>
    public void Write(KeyValuePair<string, object?>[] changes) => Write(connection!, changes, sums);

    /// <summary>Makes the last good copy anew. Until it is complete, the old one stays.</summary>
    public void Copy(KeyValuePair<string, object>[] all) => MakeFile(path + CopyEnding, all);

    /// <summary>What was kept under this name before stays.</summary>
    public string KeepAs(string ending, KeyValuePair<string, object>[] all)
    {
        var kept = path + "." + ending;
        if (!File.Exists(kept)) MakeFile(kept, all);
        return kept;
    }

    static void MakeFile(string path, KeyValuePair<string, object>[] all)
    {
        var unfinished = path + ".new";
        File.Delete(unfinished);
        using (var made = Connect(unfinished, isAlone: true))
            Write(made, All(all), [], MakeTable);
        File.Move(unfinished, path, overwrite: true);
    }

    static KeyValuePair<string, object?>[] All(IEnumerable<KeyValuePair<string, object>> entries) =>
        [.. entries.Select(entry => KeyValuePair.Create(entry.Key, (object?)entry.Value))];

    static void Write(SqliteConnection to, KeyValuePair<string, object?>[] changes, Dictionary<string, long> sums, string? first = null)
    {
        using var transaction = to.BeginTransaction();
        if (first != null) Run(to, first);
        using var put = to.CreateCommand();
        put.CommandText = "INSERT INTO entries (key, value, sum) VALUES ($key, $value, $sum)"
            + " ON CONFLICT (key) DO UPDATE SET value = $value, sum = $sum";
        var (putKey, putValue, putSum) = (put.Parameters.Add("$key", SqliteType.Text), put.Parameters.Add("$value", SqliteType.Text),
            put.Parameters.Add("$sum", SqliteType.Integer));
        using var remove = to.CreateCommand();
        remove.CommandText = "DELETE FROM entries WHERE key = $key";
        var removeKey = remove.Parameters.Add("$key", SqliteType.Text);

        var newSums = new Dictionary<string, long?>();
        foreach (var (key, value) in changes)
        {
            newSums[key] = value == null ? null : SavedEntries.Sum(key, value);
            if (value != null) Put(key, value, newSums[key]!.Value);
            else
            {
                removeKey.Value = key;
                remove.ExecuteNonQuery();
            }
        }
        var whole = sums.Where(entry => !newSums.ContainsKey(entry.Key)).Select(entry => entry.Value)
            .Concat(newSums.Values.OfType<long>()).Aggregate(0L, (all, sum) => all ^ sum);
        Put(WholeKey, whole, 0);
        transaction.Commit();
        foreach (var (key, sum) in newSums)
        {
            if (sum == null) sums.Remove(key);
            else sums[key] = sum.Value;
        }

        void Put(string key, object value, long sum)
        {
            (putKey.Value, putValue.Value, putSum.Value) = (key, value, sum);
            putValue.SqliteType = value switch { long => SqliteType.Integer, double => SqliteType.Real, _ => SqliteType.Text };
            put.ExecuteNonQuery();
        }
    }

    /// <param name="isAlone">A file that is written once and then moved needs no companions.</param>
    static SqliteConnection Connect(string path, bool isAlone = false)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            connection.Open();
            if (!isAlone)
            {
                Run(connection, "PRAGMA journal_mode = WAL");
                Run(connection, "PRAGMA synchronous = NORMAL");
            }
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    static void Run(SqliteConnection on, string sql)
    {
        using var command = on.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    public void Dispose() => connection?.Dispose();

    /// <summary>What can be read of a file, and what is wrong with the rest.</summary>
    sealed record SavedEntries(Dictionary<string, object> Values, Form Form, string? Problem)
    {
        const string Damaged = "some entries are not as they were written";

        /// <summary>Of each entry, as it was read.</summary>
        public Dictionary<string, long> Sums { get; private init; } = [];

        public static SavedEntries Read(string path)
        {
            var (values, sums) = (new Dictionary<string, object>(), new Dictionary<string, long>());
            if (!File.Exists(path)) return new(values, Form.Empty, null);
            string? problem = null;
            var form = Form.Empty;
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
            try
            {
                connection.Open();
                using var check = connection.CreateCommand();
                check.CommandText = "PRAGMA quick_check(1)";
                if (check.ExecuteScalar() as string is not "ok" and var answer) problem = answer ?? Damaged;
                form = FormOf(connection);
                if (form == Form.Empty) return new(values, form, problem);
                problem ??= ReadAll(connection, form, values, sums, "ASC");
            }
            catch (SqliteException exception) when (IsDamage(exception))
            {
                problem = exception.Message;
            }
            // Past the damaged place lies more, and it can be reached from the other end.
            if (problem != null)
                foreach (var order in (string[])["ASC", "DESC"])
                    try { ReadAll(connection, form, values, sums, order); }
                    catch (SqliteException exception) when (IsDamage(exception)) { }
            return new(values, form, problem) { Sums = sums };
        }

        /// <summary>The file is damaged, or no such file at all.</summary>
        static bool IsDamage(SqliteException exception) => exception.SqliteErrorCode is 1 or 10 or 11 or 26;

        static string? ReadAll(SqliteConnection from, Form form, Dictionary<string, object> into, Dictionary<string, long> sums, string order)
        {
            var hasSums = form == Form.Sums;
            using var read = from.CreateCommand();
            read.CommandText = $"SELECT key, value{(hasSums ? ", sum" : "")} FROM entries ORDER BY key {order}";
            using var rows = read.ExecuteReader();
            var (isWhole, found, expected) = (true, 0L, (long?)null);
            while (rows.Read())
            {
                var (key, value) = (rows.GetValue(0) as string, rows.GetValue(1));
                if (key == WholeKey) expected = value as long?;
                else if (key == null || value is not (string or long or double)) isWhole = false;
                else if (Sum(key, value) is var sum && hasSums && !sum.Equals(rows.GetValue(2))) isWhole = false;
                else
                {
                    (into[key], sums[key]) = (value, sum);
                    found ^= sum;
                }
            }
            return isWhole && (!hasSums || expected == found) ? null : Damaged;
        }

        static Form FormOf(SqliteConnection connection) => Count(connection, "pragma_table_info('entries') WHERE name = 'sum'") > 0 ? Form.Sums
            : Count(connection, "sqlite_master WHERE name = 'entries'") > 0 ? Form.Plain : Form.Empty;

        static long Count(SqliteConnection connection, string of)
        {
            using var command = connection.CreateCommand();
            command.CommandText = "SELECT count(*) FROM " + of;
            return (long)command.ExecuteScalar()!;
        }

        public static long Sum(string key, object value)
        {
            var sum = Add(14695981039346656037, Encoding.UTF8.GetBytes(key));
            Span<byte> number = stackalloc byte[8];
            if (value is string text) return (long)Add(sum, Encoding.UTF8.GetBytes(text));
            BinaryPrimitives.WriteInt64LittleEndian(number, value is double real ? BitConverter.DoubleToInt64Bits(real) : (long)value);
            return (long)Add(sum, number);
        }

        static ulong Add(ulong sum, ReadOnlySpan<byte> bytes)
        {
            foreach (var one in bytes) sum = (sum ^ one) * 1099511628211;
            return sum;
        }
    }
}
