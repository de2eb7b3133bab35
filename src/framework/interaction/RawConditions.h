#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Value.h"

// What designers ask about two objects before something happens, in words:
//
//   "source in_socket is true"          the first one lies in a socket
//   "target name has cup"               the name of the second one says that it is a cup
//   "target socket_count < 3"
//   "target _bool is true Bell+isLoud"  any public member of any component
//
// Each class brings its own words, see ConditionWords. A question about something that is not there is
// answered with no.
class RawConditions {
 public:
  // `result` becomes what the question was about.
  static bool Check(const SceneObject* source, const SceneObject* target, std::string_view condition,
                    Transform** result = nullptr);
  // Throws where nobody can know what is asked, or the answer would always be the same.
  static void CheckWords(std::string_view condition);

  // All of its conditions have to hold.
  struct Module {
    std::vector<std::string> conditions;
    void Parse(const std::string& condition) { conditions = {condition}; }  // in content
    void CheckContent() const { std::ranges::for_each(conditions, &RawConditions::CheckWords); }
    bool Check(const SceneObject* source, const SceneObject* target, Transform** result = nullptr) const;
  };
  // One of its modules has to hold, if it has any.
  struct Block {
    std::vector<Module> modules;
    void Parse(const std::string& condition) { modules = {Module{{condition}}}; }
    void CheckContent() const { std::ranges::for_each(modules, &Module::CheckContent); }
    void CheckWithoutSource() const;  // for content that gives none: throws where one asks about it
    bool Check(const SceneObject* source, const SceneObject* target, Transform** result = nullptr) const;
  };
};

// One word: whose it is, and what it answers.
struct ConditionWord {
  enum class Where { Here, Above, Below };  // the component is looked for; each begins with the object itself

  const ClassInfo* type;
  Where where;
  std::function<Value(Component*, int index)> ask;  // none: whether there is one at all
  const ValueType* answer = &valueType<bool>;

  static void Add(std::string_view word, ConditionWord meaning);
};

// The words that a class brings, in its own .cpp:
//
//   const ConditionWords<Socket> words{{"is_socket"}, {"socket_count", &Socket::Count}};
//
// What stands for the answer is a field, a method, or a function of the component and of the number that may
// stand behind the value. Its type says how it is compared.
template <class T>
class ConditionWords {
 public:
  using Where = ConditionWord::Where;

  struct Word {
    std::string_view word;
    ConditionWord meaning;

    Word(const char* text, Where where = Where::Here) : word(text), meaning{&ClassOf<T>::info, where, {}} {}
    template <class Answer>
    requires(std::is_invocable_v<Answer, T&> || std::is_invocable_v<Answer, T&, int>)
        Word(const char* text, Answer answer, Where where = Where::Here)
        : word(text) {
      const auto ask = [answer](Component* component, int index) -> decltype(auto) {
        T& owner = *static_cast<T*>(component);
        if constexpr (std::is_invocable_v<Answer, T&>) {
          return std::invoke(answer, owner);
        } else {
          return answer(owner, index);
        }
      };
      using Told = std::remove_cvref_t<decltype(ask(nullptr, 0))>;
      meaning = {&ClassOf<T>::info, where,
                 [ask](Component* component, int index) { return Value(ask(component, index)); },
                 &valueType<Told>};
    }
  };

  ConditionWords(std::initializer_list<Word> words) {
    for (const Word& word : words) ConditionWord::Add(word.word, word.meaning);
  }
};
